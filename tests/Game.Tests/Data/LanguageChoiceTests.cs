using System.Globalization;

namespace Game.Tests.Data;

public sealed class LanguageChoiceTests
{
    [Theory]
    [InlineData("de-AT", SystemLanguage.German)]
    [InlineData("pt-PT", SystemLanguage.Portuguese)]
    [InlineData("es-MX", SystemLanguage.Spanish)]
    [InlineData("is-IS", SystemLanguage.English)]
    public void The_first_start_takes_the_system_language_and_later_ones_the_choice(string culture, SystemLanguage first)
    {
        using var game = TestGame.Start(new() { World = new() { SystemCulture = CultureInfo.GetCultureInfo(culture) } });
        Assert.Equal(first, LocalizationUtils.CurrentLanguage);

        game.Get<ILocalizationService>().SetLanguage(SystemLanguage.Russian);
        game.Kill().Restart();

        Assert.Equal(SystemLanguage.Russian, LocalizationUtils.CurrentLanguage);
        Assert.Equal(30, Preferences.GetInt("Bzl_Lang"));
    }
}
