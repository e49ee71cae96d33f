namespace Content.Battle;

/// <summary>Everything that battles copy while they run. Each part of the display adds its own.</summary>
internal static class Assets
{
    /// <summary>A battle of guilds that nobody watches needs only the display, for its result: nothing happens on its field.</summary>
    [Data("UI/QuestGvGAssets")]
    private static QuestAssets Unseen()
    {
        var assets = new QuestAssets();
        Hud.AddTo(assets);
        return assets;
    }

    [Data("UI/QuestAssets")]
    private static QuestAssets All()
    {
        var assets = new QuestAssets();
        Gauges.AddTo(assets);
        Hud.AddTo(assets);
        Popups.AddTo(assets);
        Fields.AddTo(assets);
        assets.BattleScene = Stages.Usual;
        return assets;
    }
}
