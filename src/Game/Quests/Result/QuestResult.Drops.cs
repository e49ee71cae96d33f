/*
 * Turns the battle's record into icons. ShowDrops lets GatherDrops stack the finds,
 * CreateItemObject make an icon for each stack, and CreateArtifactObjects add the artifacts behind
 * them. All icons come from AddIcon, which also puts them into mTreasureListItems, the list the
 * show later turns over in that order.
 */
namespace VIDA;

// What was found.
public partial class QuestResult
{
    protected virtual void CreateItemObject(List<DropItemData> items, Transform parent)
    {
        foreach (var item in items)
        {
            // A kind without a template of its own is logged and skipped, and the rest still
            // appear.
            if (!item.IsItem && !item.IsConceptCard)
            {
                DebugUtility.LogError($"[コードの追加が必要] DropItemData.mBattleRewardType(={item.BattleRewardType})は不明な列挙です");
                continue;
            }
            var template = item.IsConceptCard ? TreasureListConceptCard : item.ItemType == EItemType.Unit ? TreasureListUnit : TreasureListItem;
            var icon = AddIcon(template, parent, item.IsNew, o =>
            {
                if (item.IsConceptCard) DataSource.Bind(o, item);
                else DataSource.Bind<ItemData>(o, item);
                if (item.runeData is { } rune) DataSource.Bind(o, rune);
            });
            if (item.IsItem) AnalyticsManager.TrackItemObtain(item.ItemID!, item.Num, GainSource);
            if (item.mIsSecret && icon.Get<ItemIcon>() is { } secret) secret.IsSecret = true;
            GameParameter.UpdateAll(icon);
        }
    }

    private void ShowDrops()
    {
        // Without a list of its own, the icons go beside the item template.
        var parent = TreasureList.OrNull()?.Transform ?? TreasureListItem!.Transform.Parent!;
        CreateItemObject(GatherDrops(mResultData.Record), parent);
        CreateArtifactObjects(parent);
    }

    private void CreateArtifactObjects(Transform parent)
    {
        // One icon per name: three artifacts with the same iname give one icon with Num 3.
        foreach (var artifacts in mResultData.Record.artifacts.GroupBy(static artifact => artifact.iname))
        {
            var artifact = artifacts.First();
            bool isNew = Hub.Player.GetArtifactNumByRarity(artifact.iname, artifact.rareini) <= 0;
            var icon = AddIcon(TreasureListArtifact, parent, isNew, o => DataSource.Bind(o, artifact));
            DataSource.Bind(icon, new ArtifactRewardData { ArtifactParam = artifact, Num = artifacts.Count() });
            GameParameter.UpdateAll(icon);
        }
    }

    /// <summary>Equal things lie together, but what is still secret stays apart, and no rune is like another.</summary>
    internal static List<DropItemData> GatherDrops(BattleCore.Record record)
    {
        List<DropItemData> drops = [];
        foreach (var found in record.items)
        {
            // Runes with details are added one by one at the end, so here they would appear twice.
            // Without details they stay and are stacked like other items.
            if (record.runes_detail.Count > 0 && found.itemParam?.type == EItemType.Rune) continue;
            // Two open potions and a secret one give a stack of two and a secret stack of one.
            // Merging them would betray what the secret one is.
            var same = drops.Find(drop => drop.mIsSecret == found.mIsSecret &&
                (found.IsConceptCard ? drop.conceptCardParam == found.conceptCardParam : drop.IsItem && drop.itemParam == found.itemParam));
            if (same is not null)
            {
                same.Gain(1);
                continue;
            }
            var drop = new DropItemData { mIsSecret = found.mIsSecret };
            drop.SetupDropItemData(found.IsConceptCard ? EBattleRewardType.ConceptCard : EBattleRewardType.Item, 0, found.Iname, 1);
            if (found.itemParam is { } item) drop.IsNew = IsNew(item);
            drops.Add(drop);
        }
        // Runes follow the other finds, the rarest first, each with a number of 1.
        return [.. drops, .. record.runes_detail.Where(static rune => rune.Item is not null).OrderByDescending(static rune => rune.Rarity).Select(Found)];

        static DropItemData Found(RuneData rune)
        {
            var drop = new DropItemData();
            drop.SetupDropItemData(EBattleRewardType.Item, 0, rune.Item!.iname, 1);
            drop.SetupDropRuneData(rune);
            return drop;
        }
    }

    internal static bool IsNew(ItemParam item)
    {
        var player = Hub.Player;
        if (item.type == EItemType.Rune) return false;
        // A missing unit list counts as owning none, so the unit is new.
        if (item.type == EItemType.Unit) return player.Units?.Exists(unit => unit.UnitID == item.iname) != true;
        // New means not owned, without an entry, or owned but still marked as new.
        return player.FindItemDataByItemID(item.iname) is not { } owned || !player.ItemEntryExists(item.iname) || owned.IsNew;
    }

    private GameObject AddIcon(GameObject? template, Transform parent, bool isNew, Action<GameObject> bind)
    {
        var icon = Objects.Copy(template ?? TreasureListItem!);
        // Data is bound before the icon is activated, so whatever wakes with it finds the data in
        // place.
        bind(icon);
        icon.Transform.SetParent(parent, false);
        icon.SetActive(true);
        mTreasureListItems.Add(icon);
        if (isNew && NewIcon) Objects.Copy(NewIcon!, icon.Transform).SetActive(true);
        return icon;
    }
}
