/*
 * Reads the packed level and text tables and compares them with known rows, so that a gap or a
 * shifted id shows here.
 */
namespace Fivelane.Tests;

/// <summary>The tables as they are packed with the game.</summary>
public class PackedTableTests
{
    [Fact]
    public void Every_world_has_its_facts_its_name_and_its_gems()
    {
        var levels = new LevelTable();
        var texts = new LanguageTextTable();
        // The order counts too: a missing, doubled or swapped id fails.
        Assert.Equal(Enumerable.Range(1, WorldNumbers.Last), levels.GetAll().Select(r => r.id));
        Assert.All(new LevelAttributeTable().GetAll(), row => Assert.NotEmpty(texts.GetById(row.LevelNameLanguageId)!.GetText(LanguageType.German)));
        Assert.Equal(20, levels.GetById(1)!.diamondCount);
        Assert.Equal("Sprache", texts.GetById(1)!.GetText(LanguageType.German));
        Assert.Equal("Language", texts.GetById(1)!.GetText(LanguageType.Normal));
    }
}
