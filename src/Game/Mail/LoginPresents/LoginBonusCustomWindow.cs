namespace VIDA;

/// <summary>The presents that belong to no table, with today's stamped at once. A tap tells what one is.</summary>
public class LoginBonusCustomWindow : LoginBonusDays
{
    /// <summary>The panels for items with a story, and for those without.</summary>
    public GameObject? ItemInfo, PieceInfo;

    protected override (int Item, int Card) DetailPins => default;

    protected override void Start()
    {
        (mLoginBonusCount, IsConfigWindow) = (Player.LoginBonusCount, true);
        foreach (var (i, day) in (Player.LoginBonus ?? []).Index())
        {
            var present = new LoginBonusData { DayNum = i + 1 };
            if (RewardOf(day) is not { type: GiftTypes.Item } reward || !present.Setup(0, reward.iname, reward.num)) continue;
            var entry = AddEntry(present.DayNum, mLoginBonusCount, reward, IsTaken(present.DayNum), stamps: false);
            DataSource.Bind<ItemData>(entry.GameObject, present);
            GameParameter.UpdateAll(entry.GameObject);
            if (present.DayNum == mLoginBonusCount) AnalyticsManager.TrackItemObtain(reward.iname, reward.num, "Login Bonus");
        }
    }

    protected override void OnItemSelect(GameObject entry)
    {
        if (DataSource.FindDataOfClass<ItemData>(entry, null) is not { } present) return;
        bool piece = string.IsNullOrEmpty(present.Param?.Flavor);
        if ((piece ? PieceInfo : ItemInfo).OrNull() is { } panel)
        {
            DataSource.Bind(panel, present);
            GameParameter.UpdateAll(panel);
        }
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, piece ? "OPEN_PIECE_DETAIL" : "OPEN_ITEM_DETAIL");
    }
}
