/*
 * Lists the missions of the bond chosen in BondTop and lets a reward be claimed. Refresh joins the
 * mission table with the player's progress, and a press on a row's button stores the mission's
 * name in BondTop before the request pin fires. The rows change only when the init pin runs again.
 */
namespace VIDA;

/// <summary>The missions of the chosen bond, with their rewards.</summary>
[Pin(PIN_INPUT_INIT, "表示更新", PinTypes.Input)]
[Pin(PIN_INPUT_REFRESH_FIN, "表示更新完了", PinTypes.Output)]
[Pin(PIN_INPUT_REQ_REWARD_RECEIVE, "報酬受取リクエスト", PinTypes.Output)]
public class BondSelectMissionWindow : Popup
{
    public const string PATH = "UI/Bond/BondMissions";
    /// <summary>
    /// The last two are outputs, whatever their names say.
    /// </summary>
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_REFRESH_FIN = 101, PIN_INPUT_REQ_REWARD_RECEIVE = 102;

    public BondMissionContentNode MissionTemplate;
    public GameObject Nothing;

    private static BondTop Room => BondTop.Instance!;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Refresh();
    }

    private void Refresh()
    {
        var missions = (Master.BondMissionParams ?? []).FindAll(static mission => mission.ConditionStr == Room.SelectBondGroup?.Iname);
        MissionTemplate.Repeat(missions, (row, mission) =>
        {
            row.Setup(mission, Room.FindMission(mission.Iname));
            Bind(row.mReceiveBtn, () =>
            {
                // Must be set before the pin fires, as FlowNode_ReqBondMissionReceive reads it to
                // build its request.
                Room.BondMissionRewardSelectIname = mission.Iname;
                Fire(PIN_INPUT_REQ_REWARD_RECEIVE);
            });
        });
        Nothing.SetActive(missions.Count == 0);
        Fire(PIN_INPUT_REFRESH_FIN);
    }
}

public class BondMissionContentNode : Component
{
    public Label mMissionTitle;
    public GiftRecieveItem mRewardIconTemplete;

    /// <summary>The reward was taken.</summary>
    public GameObject mBadgeObj;
    public VIDA_Button mReceiveBtn;

    /// <param name="data">Null while it is not reached.</param>
    public void Setup(BondMissionParam mission, BondMissionData? data)
    {
        mMissionTitle.Text = mission.Expr;
        mRewardIconTemplete.Repeat(mission.Rewards.Select(static reward => GiftRecieveItemData.Of((RaidRewardType)reward.ItemType, reward.ItemIname, reward.ItemNum)).OfType<GiftRecieveItemData>());
        mBadgeObj.SetActive(data is { IsReceived: true });
        mReceiveBtn.GameObject.SetActive(data is not { IsReceived: true });
        // Three states result: no data shows a locked button, a reward not yet received a live
        // one, and a received reward the badge instead of the button.
        mReceiveBtn.Interactable = data is { IsReceived: false };
    }
}
