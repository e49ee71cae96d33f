/*
 * Lists the missions whose ConditionStr equals the Iname of the room's chosen bond, and passes a
 * press on a row's button back to the room as a reward request. The room keeps the received
 * states; once a reward is paid it finds this window through Instance and calls Refresh again to
 * redraw the rows.
 */
namespace VIDA;

/// <summary>The missions of the chosen bond, with their rewards.</summary>
public class BondSelectMissionWindow : Popup
{
    public const string PATH = "UI/Bond/BondMissions";

    public BondMissionContentNode MissionTemplate;
    public GameObject Nothing;

    public static BondSelectMissionWindow? Instance { get; private set; }

    public void Refresh(BondTop room)
    {
        var missions = (Master.BondMissionParams ?? []).FindAll(mission => mission.ConditionStr == room.SelectBondGroup?.Iname);
        MissionTemplate.Repeat(missions, (row, mission) =>
        {
            row.Setup(mission, room.IsReceived(mission));
            Bind(row.mReceiveBtn, () => room.TakeReward(mission.Iname));
        });
        Nothing.SetActive(missions.Count == 0);
    }

    protected override void Awake()
    {
        base.Awake();
        Instance = this;
    }

    protected override void OnDestroy()
    {
        // Only the registered window clears the field, so a newer one that has already taken its
        // place stays reachable.
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}

public class BondMissionContentNode : Component
{
    public Label mMissionTitle;
    public GiftRecieveItem mRewardIconTemplete;

    /// <summary>The reward was taken.</summary>
    public GameObject mBadgeObj;
    public VIDA_Button mReceiveBtn;

    /// <param name="isReceived">Null while it is not reached.</param>
    public void Setup(BondMissionParam mission, bool? isReceived)
    {
        mMissionTitle.Text = mission.Expr;
        mRewardIconTemplete.Repeat(mission.Rewards.Select(static reward => GiftRecieveItemData.Of((RaidRewardType)reward.ItemType, reward.ItemIname, reward.ItemNum)).OfType<GiftRecieveItemData>());
        // Null shows a dead button, false a live one, and true the badge in place of the button.
        mBadgeObj.SetActive(isReceived == true);
        mReceiveBtn.GameObject.SetActive(isReceived != true);
        mReceiveBtn.Interactable = isReceived == false;
    }
}
