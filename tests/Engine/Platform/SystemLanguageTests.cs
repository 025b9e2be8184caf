/*
 * Checks that SystemLanguages.FromCode reads codes with underscore or hyphen, ignores an encoding
 * behind the dot, tells the Chinese scripts apart by script or region, and falls back to English.
 */
namespace Fivelane.Tests;

public class SystemLanguageTests
{
    [Theory]
    [InlineData("de_DE.UTF-8", SystemLanguage.German)]
    [InlineData("zh-Hant-MO", SystemLanguage.ChineseTraditional)]
    [InlineData("zh-HK", SystemLanguage.ChineseTraditional)]
    [InlineData("zh_CN.GB18030", SystemLanguage.ChineseSimplified)]
    [InlineData("C.UTF-8", SystemLanguage.English)]
    [InlineData("", SystemLanguage.English)]
    public void Each_systems_way_to_name_a_language_is_understood(string code, SystemLanguage language) =>
        Assert.Equal(language, SystemLanguages.FromCode(code));
}
