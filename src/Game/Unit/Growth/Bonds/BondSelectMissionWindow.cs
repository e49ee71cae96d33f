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
        if (ReferenceEquals(Instance, this)) Instance = null;
    }
}

public class BondMissionContentNode : Component
{
    public Label mMissionTitle, Reward;

    /// <summary>The reward was taken.</summary>
    public GameObject mBadgeObj;
    public VIDA_Button mReceiveBtn;

    /// <param name="isReceived">Null while it is not reached.</param>
    public void Setup(BondMissionParam mission, bool? isReceived)
    {
        mMissionTitle.Text = mission.Expr;
        Reward.Text = string.Join(", ", mission.Rewards.Select(static reward => reward.ItemType switch
        {
            RewardIcon.eType.Gold => LocalizedText.Get("sys.BOND_REWARD_GOLD", Written.Number(reward.ItemNum)),
            RewardIcon.eType.Coin => LocalizedText.Get("sys.BOND_REWARD_GEMS", Written.Number(reward.ItemNum)),
            _ => LocalizedText.Get("sys.BOND_FRAGMENT_NAME_CROSS_NUM", GameManager.Instance.MasterParam.GetItemParam(reward.ItemIname)?.name, reward.ItemNum),
        }));
        mBadgeObj.SetActive(isReceived == true);
        mReceiveBtn.GameObject.SetActive(isReceived != true);
        mReceiveBtn.Interactable = isReceived == false;
    }
}
