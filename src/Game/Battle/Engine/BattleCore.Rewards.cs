/*
 * Collects what a battle pays out and writes it into a Record. GainUnitSteal and GainUnitDrop walk
 * the enemy slots and fill the record they are given, while the other methods book into mRecord,
 * which must exist by then. Rewards of missions, gifts and matches all end in AddItems, AddCards
 * or AddArtifacts, which look up the name in the master data and add one entry per piece. The two
 * versus methods also read the result in mRecord, so it has to be set first.
 */
namespace VIDA;

/// <summary>Rewards of missions, spoils of enemies, and what the server adds to them.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// Coins from a gift are booked as items under this name, since SetGiftReward has no field of
    /// its own for them.
    /// </summary>
    private const string CoinItem = "$COIN";

    public void SetReward(QuestBonusObjective bonus)
    {
        switch (bonus.itemType)
        {
            case RewardType.Nothing: break;
            case RewardType.Artifact: AddArtifacts(bonus.item, bonus.itemNum); break;
            case RewardType.ConceptCard: AddCards(bonus.item, bonus.itemNum); break;
            // Every type without a case above is looked up as an item.
            default: AddItems(bonus.item, bonus.itemNum); break;
        }
    }

    public void AddReward(RewardType rewardType, string iname) =>
        SetReward(new QuestBonusObjective { itemType = rewardType == RewardType.Nothing ? RewardType.Item : rewardType, item = iname, itemNum = 1 });

    public void GainUnitSteal(Record record)
    {
        int count = mEntryUnitMax - mNpcStartIndex;
        if (count == 0) return;
        // The marks start afresh on each call, whereas items and gold are added to what the record
        // already holds.
        Array.Clear(record.item_steals ??= new int[count]);
        Array.Clear(record.gold_steals ??= new int[count]);
        for (int j = 0; mNpcStartIndex + j < mAllUnits.Count; j++)
        {
            // The slot j counts from mNpcStartIndex: if enemies start at 4, unit 6 fills slot 2.
            // The walk ends at the first object, so enemies have to stand before objects in
            // mAllUnits.
            var unit = mAllUnits[mNpcStartIndex + j];
            if (unit.IsGimmick) break;
            var steal = unit.Steal;
            if (steal.is_item_steeled)
            {
                record.items.AddRange(steal.items.Select(static item => new DropItemParam(item.itemParam!)));
                record.item_steals[j] = 1;
            }
            // Items and gold can be stolen independently, so a unit without stolen items is still
            // checked for gold.
            if (!steal.is_gold_steeled) continue;
            record.gold += steal.gold;
            record.gold_steals[j] = 1;
        }
    }

    public void GainUnitDrop(Record record, bool waitDirection)
    {
        int count = mEntryUnitMax - mNpcStartIndex;
        if (count == 0) return;
        Array.Clear(record.drops ??= new int[count]);
        for (int j = 0; j < count; j++)
        {
            var unit = mAllUnits[mNpcStartIndex + j];
            if (!unit.CheckItemDrop(waitDirection)) continue;
            foreach (var item in unit.Drop.items)
                for (int piece = 0; piece < item.num; piece++)
                {
                    if (item.isItem) record.items.Add(new DropItemParam(item.itemParam!) { mIsSecret = item.is_secret });
                    else if (item.isConceptCard) record.items.Add(new DropItemParam(item.conceptCardParam!) { mIsSecret = item.is_secret });
                    else DebugUtility.LogError("不明なドロップ品");
                }
            record.gold += unit.Drop.gold;
            record.drops[j] = 1;
        }
    }

    public void SetGiftReward(Json_Gift? json)
    {
        if (json is null) return;
        // A gift without a name is currency. Gold goes first, and coins are looked at only if
        // there is no gold.
        if (string.IsNullOrEmpty(json.iname))
        {
            if (json.gold >= 1) mRecord!.gold += json.gold;
            else if (json.coin >= 1) AddItems(CoinItem, json.coin);
            return;
        }
        var gift = new GiftData();
        gift.Deserialize(json);
        // Just one branch books the gift, so the order settles it if several types are included.
        if (gift.CheckGiftTypeIncluded(GiftTypes.Item)) AddItems(json.iname, json.num);
        else if (gift.CheckGiftTypeIncluded(GiftTypes.ConceptCard)) AddCards(json.iname, json.num);
        else if (gift.CheckGiftTypeIncluded(GiftTypes.Artifact)) AddArtifacts(json.iname, json.num);
    }

    public void SetRuneReward(List<RuneData> runes) => mRecord!.runes_detail.AddRange(runes);
    /// <summary>
    /// An empty list is stored as null, so a reader has to test only for null to know that there is
    /// nothing.
    /// </summary>
    public void SetGenesisBossResult(Json_Gift[]? gifts) => mRecord!.mGenesisBossResultRewards = gifts is { Length: > 0 } ? gifts : null;
    public void SetAdvanceBossResult(Json_Gift[]? gifts) => mRecord!.mAdvanceBossResultRewards = gifts is { Length: > 0 } ? gifts : null;

    public void SetVersusReward(VersusWinBonusRewardParam[]? rewards)
    {
        foreach (var reward in rewards ?? [])
        {
            if (reward.type is VERSUS_REWARD_TYPE.Item or VERSUS_REWARD_TYPE.Coin) AddItems(reward.iname, reward.num);
            else if (reward.type == VERSUS_REWARD_TYPE.Gold) mRecord!.gold += reward.num;
        }
    }

    private void GainRankMatchItem()
    {
        if (!IsMultiVersus || GlobalVars.SelectedMultiPlayVersusType != VERSUS_TYPE.Tower) return;
        var hub = GameManager.Instance;
        int floor = hub.Player.VersusTowerFloor - 1;
        List<string> items = [];
        List<int> counts = [];
        // Names and counts go into two parallel lists, and the items for the top floor are asked
        // for with the same lists. Zip then pairs them by position.
        hub.GetTowerMatchItems(floor, items, counts, mRecord!.result == QuestResult.Win);
        hub.GetVersusTopFloorItems(floor, items, counts);
        foreach (var (item, count) in items.Zip(counts)) AddItems(item, count);
    }

    private void GainFreeVersusItem()
    {
        if (!IsMultiVersus || GlobalVars.SelectedMultiPlayVersusType != VERSUS_TYPE.Free || mRecord!.result != QuestResult.Win) return;
        var hub = GameManager.Instance;
        long time = GlobalVars.VersusFreeMatchTime;
        if (!hub.IsVSFirstWinRewardRecived) SetVersusReward(hub.GetVSFirstWinBonus(time)?.rewards);
        // The stored streak does not yet include this win, hence the + 1: after 2 wins in a row
        // the bonus for 3 is asked for.
        SetVersusReward(hub.GetVSStreakWinBonus(hub.VS_StreakWinCnt_Now + 1, STREAK_JUDGE.Now, time)?.rewards);
        int streak = hub.VS_StreakWinCnt_NowAllPriod + 1;
        // The bonus over all periods is paid only when this win beats the best streak so far;
        // equalling it pays nothing.
        if (hub.VS_StreakWinCnt_BestAllPriod < streak) SetVersusReward(hub.GetVSStreakWinBonus(streak, STREAK_JUDGE.AllPriod, time)?.rewards);
    }

    private void AddItems(string iname, int num)
    {
        // A name unknown to the master data is skipped without a message, and a num below 1 adds
        // nothing.
        if (GameManager.Instance.MasterParam.GetItemParam(iname) is not { } param) return;
        for (int i = 0; i < num; i++) mRecord!.items.Add(new DropItemParam(param));
    }

    private void AddCards(string iname, int num)
    {
        if (GameManager.Instance.MasterParam.GetConceptCardParam(iname) is not { } param) return;
        for (int i = 0; i < num; i++) mRecord!.items.Add(new DropItemParam(param));
    }

    private void AddArtifacts(string iname, int num)
    {
        // Artifacts have a list of their own in the record. Here num must not be negative, as
        // Enumerable.Repeat throws on that.
        if (GameManager.Instance.MasterParam.GetArtifactParam(iname) is { } param) mRecord!.artifacts.AddRange(Enumerable.Repeat(param, num));
    }
}
