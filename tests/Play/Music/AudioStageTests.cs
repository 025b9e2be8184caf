/*
 * Checks the text form of a list of beats and the recorder that turns beats into rows of a level.
 * AudioStageData is read from text and written back. AudioStageLoader loads such a list, takes
 * beats while game time passes, and writes its results as files into the current directory. Its
 * state is static, and the second test goes through it in the order enable, load, begin, record,
 * write.
 */
namespace Fivelane.Tests;

public class AudioStageTests
{
    [Theory]
    [InlineData("max:1000\r\naudiolength:60000\r\nindexscount:2\r\n250\r\n500\r\n", "250 500")]
    [InlineData("max: 1000\n\naudiolength:60000\nindexscount:2\n\n250\n500", "250 500")]
    [InlineData("max:1000\raudiolength:60000\rindexscount:3\r250", "250")] // breaks off
    [InlineData("nonsense", "")]
    public void A_stage_text_gives_its_beats(string text, string beats)
    {
        var data = AudioStageData.FromText(text);
        Assert.Equal(beats, string.Join(' ', data.m_indexs));
        // The count follows the numbers that were found: the third text promises 3 but holds one,
        // so it is 1.
        Assert.Equal(data.m_indexs.Count, data.m_indexsCount);
        // Beat 1 stands at 500 of 1000, which in a length of 60000 is 30000.
        if (beats == "250 500") Assert.Equal(30000, data.TimeOf(1));
        Assert.Equal(beats, string.Join(' ', AudioStageData.FromText(AudioStageData.ToText(data)).m_indexs));
    }

    [Fact]
    public void A_recording_puts_jumps_where_the_beats_fell() => Device.Once(static game =>
    {
        using var folder = new TempFolder();
        string before = Directory.GetCurrentDirectory();
        // The recorder writes to relative names, so the whole process moves into the temporary
        // folder, and moves back before that folder is disposed.
        Directory.SetCurrentDirectory(folder.Path);
        try
        {
            var tile = new Tile();
            AudioStageLoader.WriteRecording();
            Assert.Empty(Directory.GetFiles(folder.Path)); // switched off
            AudioStageLoader.recordEnabled = true;
            // At 100 and 101 of 1000 in ten seconds, the beats fall at 1.0 s and 1.01 s. The call
            // at the start is too early for either, and the one after 1.1 s is late enough for
            // both.
            MemoryAssets.Set("line", "max:1000\r\naudiolength:10000\r\nindexscount:2\r\n100\r\n101\r\n");
            AudioStageLoader.LoadStage();
            AudioStageLoader.BeginRecording();
            AudioStageLoader.RecordBeat(tile);
            game.Run(1.1);
            AudioStageLoader.RecordBeat(tile); // both beats have passed, but a call takes one
            Assert.Equal("", Recorded());
            AudioStageLoader.WriteRecording();
            Assert.Equal("0\r\n", Recorded());
            string[] lines = File.ReadAllLines("level1.txt");
            // The far end is on top, so row 0 is the last line; it carries the jump, code 2, for
            // the recorded beat.
            Assert.Equal((1700, "0,0,2,0,0,", "0,0,1,0,0,", "182,182,182,182,182,"), (lines.Length, lines[1699], lines[1698], lines[1695]));
        }
        finally { Directory.SetCurrentDirectory(before); }

        static string Recorded() => File.Exists("rowNum.txt") ? File.ReadAllText("rowNum.txt") : "";
    });
}
