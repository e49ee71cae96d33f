using VIDA;

namespace Tessaril;

/// <summary>Tells the player of trouble with files. The words stand here, since the tables of texts may be what is broken.</summary>
internal static class Notice
{
    /// <summary>From now on, trouble that the game outlives is told at the title or at home, where it interrupts nothing.</summary>
    public static void TellTroubles() => GameLoop.On(Phase.Input, static () =>
    {
        if (SceneManager.ActiveScene is not ("Title" or "Home") || !Troubles.TryTake(out var trouble)) return;
        EmbedSystemMessage.Create(trouble switch
        {
            Trouble.SettingsUnreadable => "Your settings could not be read and are back at their defaults. Your progress is safe.",
            Trouble.SettingsUnsaved => $"Your settings can’t be saved, so they will be gone at the next start.\n\n{Paths.Persistent}",
            Trouble.DiskFull => $"The disk is full, so your last step wasn’t saved. All before it is safe. Make some room and play on.\n\n{Paths.Persistent}",
            Trouble.SaveUnwritable => $"Your game can’t be saved, so your last step is gone. All before it is safe. May the game write to this folder?\n\n{Paths.Persistent}",
            Trouble.SaveDamaged => $"Your saved game was damaged while you played. Close the game and open it again: it will offer you the newest good copy.\n\n{Paths.Persistent}",
            _ => "A downloaded file was damaged, so a picture or some words may be missing. It is fetched again at the next start.",
        }, null);
    });

    public static void ShowUnopened(Exception e) =>
        Show($"Your saved game can’t be opened.\n\n{e.Message}\n\nIt lies in {Paths.Persistent}. Nothing in it was changed.");

    /// <summary>A plain page of text, for trouble that keeps the game from showing anything of its own.</summary>
    public static void Show(string text)
    {
        var page = new GameObject("Notice", typeof(RectTransform), typeof(Canvas));
        var label = new GameObject("Text").Add<Label>();
        var rect = (RectTransform)label.Transform;
        rect.SetParent(page.Transform, keepWorld: false);
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, new Vector2(-200, -200));
        (label.Text, label.Size, label.Align) = (text, 25, Align.MiddleCenter);
    }
}
