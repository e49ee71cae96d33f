using static VIDA.GlobalVars;

namespace VIDA;

/// <summary>The floors of the common tower, one of which is chosen: at its foot for a new room, or in a room to move on.</summary>
[Pin(PININ_MULTI_TOWER_TOP, "マルチタワートップ", PinTypes.Input, 0), Pin(PININ_SELECT_FLOOR, "階層選択", PinTypes.Input, 1)]
[Pin(PININ_SELECT_FLOOR_FROM_LIST, "部屋一覧から階層決定", PinTypes.Input, 2), Pin(PININ_REFRESH, "再描画(階層状況反映)", PinTypes.Input, 4)]
[Pin(PINOUT_SELECTED_FLOOR, "部屋一覧から階層選択完了", PinTypes.Output, 10)]
public class MultiTowerInfo : Screen
{
    public const int PININ_MULTI_TOWER_TOP = 0, PININ_SELECT_FLOOR = 1, PININ_SELECT_FLOOR_FROM_LIST = 2, PININ_REFRESH = 4, PINOUT_SELECTED_FLOOR = 10;

    public ScrollClamped_MultiTower? ScrollList;
    public MultiTowerQuestInfo? QuestInfo;

    /// <summary>They act on the chosen floor.</summary>
    public Button? Make, OK;
    public Label? QuestAP;

    /// <summary>Shown while there is a floor to go on from.</summary>
    public GameObject? Skip;

    public bool IsMultiTowerTop { get; private set; } = true;

    private int Reach => IsMultiTowerTop ? int.MaxValue
        : PhotonManager.Instance.GetCurrentRoomPlayerList().Where(static one => !one.data.isSupportAI).Select(static one => one.data.towerChallengeFloor).DefaultIfEmpty(int.MaxValue).Min();

    public override void Activated(int pinID)
    {
        if (pinID == PININ_SELECT_FLOOR_FROM_LIST && SelectedMultiTowerFloor < 1) return; // the list has no room to go by
        if (pinID is PININ_MULTI_TOWER_TOP or PININ_SELECT_FLOOR) IsMultiTowerTop = pinID == PININ_MULTI_TOWER_TOP;
        GameUtility.SetGameObjectActive(Skip, Hub.IsMTCanSkip());
        int first = IsMultiTowerTop && pinID != PININ_SELECT_FLOOR_FROM_LIST ? Hub.GetMTChallengeFloor() : SelectedMultiTowerFloor;
        ScrollList!.OnSetUpItems(first, Reach, !IsMultiTowerTop);
        Setup(first);
        if (pinID == PININ_SELECT_FLOOR_FROM_LIST) Fire(PINOUT_SELECTED_FLOOR);
    }

    public void OnCurrentScroll() => ScrollList!.ScrollToFloor(Hub.GetMTChallengeFloor());

    public void OnTapFloor(int floor)
    {
        Setup(floor);
        ScrollList!.ScrollToFloor(floor);
    }

    /// <summary>Until a floor has come to rest, there is none to act on.</summary>
    public void OnScrollStart() => SetButtons(false, float.PositiveInfinity);

    public void Setup(int number)
    {
        if (Hub.GetMTFloorParam(SelectedMultiTowerID, number) is not { } floor || floor.GetQuestParam() is not { } quest) return;
        SetButtons(number <= Math.Min(Hub.GetMTChallengeFloor(), Reach));
        (SelectedMultiTowerFloor, SelectedQuestID) = (number, quest.iname);
        GameUtility.SetText(QuestAP, quest.RequiredApWithPlayerLv(Player.Lv));
        ScrollList!.OnFocus(number);
        QuestInfo.OrNull()?.Refresh(floor);
    }

    private void SetButtons(bool on, float quietUntil = 0)
    {
        GameUtility.SetButtonIntaractable(Make, on);
        GameUtility.SetButtonIntaractable(OK, on);
        Make.OrNull()?.Get<WhyNot>()?.QuietUntil = quietUntil; // what it says is true only of a floor at rest
    }
}

/// <summary>A floor in the list, as far as the player and the others in the room have come.</summary>
public class MultiTowerFloorInfo : Component
{
    public GameObject? Lock, Clear, Current, Cursor;
    public Label? Floor, Title;

    /// <summary>A sign for each seat, on the floor that its player has to win next.</summary>
    public GameObject[] NowCharengeFloor = [];

    public enum Type { Locked, Cleared, Current, Unknown, PartnerLocked }

    public void Refresh(MultiTowerFloorParam floor, int reach, bool isInRoom)
    {
        var hub = GameManager.Instance;
        var type = floor.floor > hub.GetMTChallengeFloor() ? Type.Locked : floor.floor > reach ? Type.PartnerLocked
            : floor.floor > hub.GetMTClearedMaxFloor() ? Type.Current : Type.Cleared;
        TowerScrollListController.Dress(this, type is Type.Cleared or Type.Current ? "back_open" : "back_shut");
        GameUtility.SetGameObjectActive(Lock, type == Type.Locked);
        GameUtility.SetGameObjectActive(Clear, type == Type.Cleared);
        GameUtility.SetGameObjectActive(Current, type == Type.Current);
        GameUtility.SetText(Floor, floor.floor);
        GameUtility.SetText(Title, floor.title);
        foreach (var (i, sign) in NowCharengeFloor.Index())
            sign.SetActive(isInRoom && PhotonManager.Instance.GetCurrentRoomPlayerList().Exists(one => one.data.seat == i + 1 && one.data.towerChallengeFloor == floor.floor));
    }

    public void OnFocus(bool chosen) => GameUtility.SetGameObjectActive(Cursor, chosen);
}

/// <summary>The chosen floor: who waits there, and what it gives the player this time.</summary>
public class MultiTowerQuestInfo : Widget
{
    public GameObject? EnemyTemplate;
    public MultiTowerRewardInfo? RewardTemplate;
    public Label? QuestTitle, RecommendLv, Round;

    public static IEnumerable<MultiTowerRewardItem> RewardsOf(MultiTowerFloorParam floor) =>
        (GameManager.Instance.GetMTFloorReward(floor.reward_id, GameManager.Instance.GetMTRound(floor.floor)) ?? []).Where(static thing => thing.AsGift is not null);

    public void Refresh(MultiTowerFloorParam floor)
    {
        GameObject.Show(floor.GetQuestParam());
        GameUtility.SetText(QuestTitle, floor.title);
        GameUtility.SetText(RecommendLv, LocalizedText.Get("sys.MULTI_TOWER_RECOMMEND", floor.lv, floor.joblv));
        GameUtility.SetText(Round, LocalizedText.Get(Hub.GetMTRound(floor.floor) == 1 ? "sys.CREWTOWER_FIRST" : "sys.CREWTOWER_AGAIN"));
        EnemyTemplate.Repeat(TowerQuestInfo.FoesOf(floor).Select(static foe => foe.Unit.UnitData));
        RewardTemplate.Repeat(RewardsOf(floor));
    }
}
