/*
 * Turns the raw finds of a run into drops with their master data, and these into rows for the
 * result screen. Laps are flattened in order, and Resolve gives null for what can't be shown,
 * which is then left out.
 */
namespace VIDA;

public partial class AutoRepeatQuestData
{
    /// <summary>What was found, without what this version doesn't know.</summary>
    public List<Unit.DropItem> GetDropItem() => [.. (mDrops ?? []).SelectMany(static lap => lap).Select(Resolve).OfType<Unit.DropItem>()];

    /// <summary>
    /// Numbered after the filtering, so the indices have no gaps: if the second of three finds is
    /// unknown, the others get 0 and 1.
    /// </summary>
    public List<QuestResult.DropItemData> GetDropItemData() => [.. GetDropItem().Select(static (drop, i) =>
    {
        var data = new QuestResult.DropItemData();
        string iname = drop.itemParam?.iname ?? drop.conceptCardParam!.iname;
        data.SetupDropItemData(drop.isItem ? EBattleRewardType.Item : EBattleRewardType.ConceptCard, i, iname, drop.num);
        return data;
    })];

    private static Unit.DropItem? Resolve(DropItem drop)
    {
        // An empty find is normal and is skipped without an error, unlike an unknown one below.
        if (drop.type == EBattleRewardType.None) return null;
        var master = GameManager.Instance.MasterParam;
        var found = new Unit.DropItem { num = drop.num, is_secret = drop.secret != 0 };
        if (drop.type == EBattleRewardType.ConceptCard) found.conceptCardParam = master.GetConceptCardParam(drop.iname);
        else if (drop.type == EBattleRewardType.Item) found.itemParam = master.GetItemParam(drop.iname, false);
        // Neither is set if the type is another one or the master data lacks the name; both cases
        // are logged and dropped.
        if (found.isItem || found.isConceptCard) return found;
        DebugUtility.LogError(drop.type switch
        {
            EBattleRewardType.ConceptCard => "MasterParamに存在しない真理想札がドロップデータに含まれています => ",
            EBattleRewardType.Item => "MasterParamに存在しないアイテムがドロップデータに含まれています => ",
            _ => "EBattleRewardType に定義されていないアイテム種別がドロップしました => ",
        } + drop.iname);
        return null;
    }
}
