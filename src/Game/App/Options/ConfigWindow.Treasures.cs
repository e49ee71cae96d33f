namespace VIDA;

// What the party has found so far in the running battle.
public partial class ConfigWindow
{
    public GameObject? TreasureList, TreasureListNode, Prefab_NewItemBadge;

    /// <summary>Holds the key of what is said while nothing was found.</summary>
    public Label? noItemsText;

    private readonly List<GameObject> mTreasureListNodes = [];

    public static void SetupTreasureList(GameObject? list, GameObject? template, GameObject? newBadge, GameObject owner, List<GameObject> nodes, Label? noItemsText)
    {
        GameUtility.SetGameObjectActive(template, false);
        GameUtility.SetGameObjectActive(newBadge, false);
        if (!template || SceneBattle.Instance.OrNull()?.Battle is not { } battle) return;
        var record = new BattleCore.Record();
        battle.GainUnitSteal(record);
        battle.GainUnitDrop(record, waitDirection: true);
        DataSource.Bind(owner, record);
        var drops = QuestResult.GatherDrops(record);
        foreach (var drop in drops)
        {
            drop.IsNew &= !drop.mIsSecret;
            var node = CreateItemObject(template!, newBadge, drop);
            node.Transform.SetParent(list.OrNull()?.Transform ?? template!.Transform.Parent, keepWorld: false);
            nodes.Add(node);
        }
        if (!noItemsText) return;
        noItemsText!.Enabled = drops.Count == 0;
        if (drops.Count == 0) noItemsText.Text = LocalizedText.Get(noItemsText.Text);
    }

    public static GameObject CreateItemObject(GameObject template, GameObject? newBadge, QuestResult.DropItemData drop)
    {
        var node = Objects.Copy(template);
        DataSource.Bind(node, drop);
        if (drop.mIsSecret) node.InChildren<DropItemIcon>(inactive: true)?.IsUpdateValueWithSecretFlag = true;
        node.SetActive(true);
        GameParameter.UpdateAll(node);
        if (!newBadge || !drop.IsNew) return node;
        var badge = Objects.Copy(newBadge!, node.Transform);
        ((RectTransform)badge.Transform).AnchoredPosition = Vector2.Zero;
        badge.SetActive(true);
        return node;
    }
}
