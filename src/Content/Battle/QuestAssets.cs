namespace Content.Battle;

/// <summary>Everything that battles copy while they run. Each part of the display adds its own.</summary>
internal static class Assets
{
    [Data("UI/QuestAssets")]
    private static QuestAssets All()
    {
        var assets = new QuestAssets();
        Gauges.AddTo(assets);
        Hud.AddTo(assets);
        Popups.AddTo(assets);
        Fields.AddTo(assets);
        return assets;
    }
}
