/*
 * Checks how Prefs stores, keeps and rescues settings, each test in a temporary folder of its own.
 * Prefs and Paths are static, so the constructor redirects the path and reloads, and Dispose
 * undoes both. The collection keeps test classes that share this state from running at the same
 * time.
 */
namespace Engine.Tests;

[Collection("Settings file")]
public sealed class PrefsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    /// <summary>
    /// Read by the initializer, which runs before the constructor changes the path.
    /// </summary>
    private readonly string before = Paths.Persistent;

    public PrefsTests()
    {
        Paths.Persistent = folder;
        Prefs.Reload();
    }

    public void Dispose()
    {
        // The path goes back first, so that Reload forgets the test's values and works from the
        // former folder.
        Paths.Persistent = before;
        Prefs.Reload();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Values_keep_their_kind()
    {
        Prefs.SetInt("whole", 3);
        Prefs.SetFloat("fraction", 3);
        Prefs.SetString("text", "3");
        Prefs.Save();
        Prefs.Reload();

        Assert.Equal((3, 3f, "3"), (Prefs.GetInt("whole"), Prefs.GetFloat("fraction"), Prefs.GetString("text")));
        // Numbers are not converted: a stored float asked for as an int yields the default, even
        // though 3 would fit.
        Assert.Equal((-1, -1f, "none"), (Prefs.GetInt("fraction", -1), Prefs.GetFloat("whole", -1), Prefs.GetString("whole", "none")));
    }

    [Fact]
    public void What_only_another_version_can_read_stays()
    {
        // Written after the constructor's Reload, so this relies on the file being read at first
        // use. "tour" is no int, which makes GetInt return 1.
        File.WriteAllText(Path.Combine(folder, "settings.json"), """{ "rooms": ["INN", 3], "tour": true }""");
        Prefs.SetInt("a", Prefs.GetInt("tour", 1));
        Prefs.Save();

        Assert.Equal("""{"a":1,"rooms":["INN",3],"tour":true}""", string.Concat(File.ReadAllText(Path.Combine(folder, "settings.json")).Where(static sign => !char.IsWhiteSpace(sign))));
    }

    [Fact]
    public void A_broken_file_is_put_aside_and_the_game_goes_on()
    {
        File.WriteAllText(Path.Combine(folder, "settings.json"), "{ \"volume\": 0.");

        Assert.Equal(0.5f, Prefs.GetFloat("volume", 0.5f));
        Prefs.SetInt("a", 1);
        Prefs.Save();

        Assert.True(File.Exists(Path.Combine(folder, "settings.json.broken")));
    }

    [Fact]
    public void Unsaved_settings_are_told_unless_they_are_saved_after_all()
    {
        // A plain file used as the folder makes every save into it fail.
        File.WriteAllText(Path.Combine(folder, "in the way"), "");

        Assert.False(IsTold(isSavedLater: true));
        Assert.True(IsTold(isSavedLater: false)); // second, since it is told once a run

        bool IsTold(bool isSavedLater)
        {
            Paths.Persistent = Path.Combine(folder, "in the way");
            // The values differ so that the second call has a change to save as well.
            Prefs.SetInt("a", isSavedLater ? 1 : 2);
            Prefs.Save();
            if (isSavedLater) Paths.Persistent = folder;
            Prefs.Save();
            // Emptying the queue keeps one call's troubles out of the next.
            List<Trouble> told = [];
            while (Troubles.TryTake(out var trouble)) told.Add(trouble);
            return told.Contains(Trouble.SettingsUnsaved);
        }
    }
}
