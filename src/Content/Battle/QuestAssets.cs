namespace Content.Battle;

/// <summary>Everything that battles copy while they run. Each part of the display adds its own.</summary>
internal static class Assets
{
    [Data("UI/QuestAssets")]
    private static QuestAssets All()
    {
        var assets = new QuestAssets { UI = Ref.To<GameObject>("UI/Battle/Empty") };
        return assets;
    }

    [Tree("UI/Battle/Empty")]
    private static GameObject Empty() => new("Empty", typeof(Canvas), typeof(FlowNode_BattleUI));
}
