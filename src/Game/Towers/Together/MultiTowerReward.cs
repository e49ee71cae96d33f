using System.Collections;
using static VIDA.GlobalVars;

namespace VIDA;

/// <summary>
/// After a won floor: what it gives comes one by one, and then lies there together. The last tap raises "Finish". A host who has company
/// then says who may climb on, which raises "FINISH_RESULT".
/// </summary>
[Pin(PIN_IN_GO_ON, "Go on", PinTypes.Input), Pin(PIN_OUT_UNASKED, "Unasked", PinTypes.Output)]
public class MultiTowerReward : Screen
{
    private const int PIN_IN_GO_ON = 1, PIN_OUT_UNASKED = 11;

    /// <summary>Seconds before a tap counts, and before the first thing comes.</summary>
    public float WAIT_TIME = 0.5f, WAIT_OPEN;

    public MultiTowerRewardItemUI? item, template;
    public Label? floorTxt, rewardTxt, okTxt, getTxt;
    public MultiTowerCrew? Crew;

    private bool mTapped;

    private static bool DecidesForOthers => PhotonManager.Instance is var room && room.IsHost() && room.GetCurrentRoomPlayerList().Count(static player => !player.data.isSupportAI) > 1;

    public void OnClickNext() => mTapped = true;

    public override void Activated(int pinID)
    {
        if (DecidesForOthers) OnClickMultiTowerRetry();
        else Fire(PIN_OUT_UNASKED);
    }

    /// <summary>All go back to their room in any case. The question is whether strangers find it.</summary>
    public void OnClickMultiTowerRetry()
    {
        CreateAutoMultiTower = true;
        UIUtility.ConfirmBox(LocalizedText.Get("sys.MULTI_TOWER_SAMEUSER"), _ => Decide(true), _ => Decide(false));
    }

    protected override void Start()
    {
        CreateAutoMultiTower = InvtationSameUser = false;
        if (SceneBattle.Instance.OrNull()?.Battle is { } battle) Crew.Repeat(PhotonManager.Instance.StartedPlayers, (row, player) => row.Show(player.data, battle));
        StartTask(Present());
    }

    /// <summary>With how many there are of what comes in numbers.</summary>
    private static string NameOf(MultiTowerRewardItem gift) => gift.type switch
    {
        MultiTowerRewardItem.RewardType.Coin => LocalizedText.Get("sys.CHALLENGE_REWARD_COIN", gift.num),
        MultiTowerRewardItem.RewardType.Item => LocalizedText.Get("sys.CHALLENGE_REWARD_ITEM", gift.AsGift!.name, gift.num),
        _ => gift.AsGift!.name,
    };

    private void Decide(bool sameUser)
    {
        InvtationSameUser = sameUser;
        FlowNode_Variable.Set(MultiPlayRoomCreateController.LockVariable, sameUser ? MultiPlayAPIRoom.LOCKED : "0");
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "FINISH_RESULT");
    }

    private IEnumerator Present()
    {
        if (Hub.GetMTFloorParam(SelectedMultiTowerID, SelectedMultiTowerFloor) is not { } floor) yield break;
        var gifts = MultiTowerQuestInfo.RewardsOf(floor).Index().Where(static gift => gift.Item.type != MultiTowerRewardItem.RewardType.Award || !Player.IsHaveAward(gift.Item.itemname)).ToArray();
        GameUtility.SetText(floorTxt, floor.title);
        GameUtility.SetText(getTxt, LocalizedText.Get("sys.MULTI_TOWER_REWARD_GET_MSG"));
        GameUtility.SetText(okTxt, LocalizedText.Get("sys.BTN_NEXT"));
        yield return WaitFor.Seconds(WAIT_OPEN);
        foreach (var (i, gift) in gifts)
        {
            item.Repeat([i], (view, index) => view.SetData(floor, index));
            GameUtility.SetText(rewardTxt, LocalizedText.Get("sys.MULTI_TOWER_REWARD_NAME", NameOf(gift)));
            MySound.Instance.PlaySEOneShot("SE_0010");
            yield return Tap();
        }
        item!.ClearCopies();
        template.Repeat(gifts.Select(static gift => gift.Index), (view, index) => view.SetData(floor, index));
        GameUtility.SetText(rewardTxt, LocalizedText.Get("sys.MULTI_TOWER_GIFT"));
        GameUtility.SetText(okTxt, LocalizedText.Get("sys.CMD_OK"));
        yield return Tap();
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "Finish");
    }

    private IEnumerator Tap()
    {
        yield return WaitFor.Seconds(WAIT_TIME);
        mTapped = false;
        while (!mTapped) yield return null;
    }
}

/// <summary>One of the things that a floor gives, by its number.</summary>
public class MultiTowerRewardItemUI : MultiTowerRewardInfo
{
    public void SetData(MultiTowerFloorParam floor, int index) => DataSource.Bind(GameObject, MultiTowerQuestInfo.RewardsOf(floor).ElementAtOrDefault(index));
}

/// <summary>One of the things that a floor gives, as it is bound.</summary>
public class MultiTowerRewardInfo : GiftRecieveItem
{
    protected override GiftRecieveItemData? Bound() => DataSource.FindDataOfClass<MultiTowerRewardItem>(GameObject, null)?.AsGift;
}

/// <summary>One of those who climbed together, with the units that fought.</summary>
public class MultiTowerCrew : Component
{
    public Label? Name;
    public GameObject? UnitTemplate;

    public void Show(PhotonPlayerData player, BattleCore battle)
    {
        GameUtility.SetText(Name, player.playerName);
        UnitTemplate.Repeat(battle.Units.Where(unit => unit.Side == EUnitSide.Player && unit.OwnerPlayerIndex == player.seat &&
            !unit.IsUnitFlag(EUnitFlag.CreatedBreakObj) && !unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)).Select(static unit => unit.UnitData));
    }
}
