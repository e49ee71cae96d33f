/*
 * Checks how settings survive being read, written and wiped. PlayerPrefsUtility stores values by
 * key, and GameUtility lays named settings over it, some of which are also held in memory. The
 * login news depend on a saved date compared with the server's day.
 */
namespace VIDA.Tests;

public sealed class SettingsTests : GameTest
{
    [Fact]
    public void Values_read_as_their_default_until_they_are_written()
    {
        // An empty key is refused: SetInt says false, and GetInt gives the default.
        Assert.Equal((7, false, 5L), (PlayerPrefsUtility.GetInt("", 7), PlayerPrefsUtility.SetInt("", 1), PlayerPrefsUtility.GetLong("n", 5)));
        PlayerPrefsUtility.SetLong("n", -3);
        // A long is stored as text, so it can be read back as a string.
        Assert.Equal(("-3", -3L), (PlayerPrefsUtility.GetString("n"), PlayerPrefsUtility.GetLong("n", 5)));
        PlayerPrefsUtility.SetString("n", "12x");
        // The default of 5 stands in for a missing value, not for an unreadable one, which gives
        // 0.
        Assert.Equal(0, PlayerPrefsUtility.GetLong("n", 5));

        PlayerPrefsUtility.SetUnlockLevelAnimationPlayed((UnlockTargets)4);
        // Targets are bits, and one in common is enough: 6 & 4 is 4, while 1 & 4 is 0.
        Assert.True(PlayerPrefsUtility.GetIsUnlockLevelAnimationPlayed((UnlockTargets)6));
        Assert.False(PlayerPrefsUtility.GetIsUnlockLevelAnimationPlayed((UnlockTargets)1));
    }

    [Fact]
    public void Switches_keep_their_default_and_volumes_their_last_value()
    {
        Assert.True(GameUtility.Config_DirectionCut);
        GameUtility.Config_DirectionCut.Value = false;
        Assert.False(GameUtility.Config_DirectionCut);
        Assert.Equal(0, PlayerPrefsUtility.GetInt(PlayerPrefsUtility.CONFIG_USE_DIRECTIONCUT, 1));

        GameUtility.Config_SoundVolume = 0.25f;
        // The stored values are gone, but the volume is still answered from memory.
        Prefs.DeleteAll();
        Assert.Equal(0.25f, GameUtility.Config_SoundVolume);
        Assert.Null(GameUtility.Config_OkyakusamaCode);
    }

    [Fact]
    public void Clearing_all_leaves_the_language()
    {
        GameUtility.Config_Language = "french";
        PlayerPrefsUtility.SetInt("x", 1);
        GameUtility.ClearPreferences();
        Assert.Equal((false, "french"), (PlayerPrefsUtility.HasKey("x"), Prefs.GetString("Selected_Language")));
        Assert.Equal(("Home_fr", "fr-FR", "fr"),
            (GameUtility.SceneNameHome, GameUtility.CultureSetting.Name, GameUtility.ConvertLanguageToISO639("french")));
        // The language is static and outlasts the test, so it is set back.
        GameUtility.Config_Language = "english";
    }

    [Fact]
    public void The_login_news_come_back_after_a_day()
    {
        Assert.True(GameUtility.isLoginInfoDisplay());
        GameUtility.setLoginInfoRead(TimeManager.ServerTime.ToString("yyyy/MM/dd"));
        Assert.False(GameUtility.isLoginInfoDisplay());
        // The saved day is yesterday, so the news are due again. A text that is no date counts as
        // unread too.
        GameUtility.setLoginInfoRead(TimeManager.ServerTime.AddDays(-1).ToString("yyyy/MM/dd"));
        Assert.True(GameUtility.isLoginInfoDisplay());
        GameUtility.setLoginInfoRead("neither day nor night");
        Assert.True(GameUtility.isLoginInfoDisplay());
    }
}
