namespace VIDA;

/// <summary>
/// The one node through which a battle talks to the graph of its display. Each call names a moment of the battle; the graph
/// decides what opens and closes then. The node also finds the windows that the battle drives itself, and holds the plates
/// that describe targets.
/// </summary>
[NodeType("Battle/Events")]
[Pin(InFlipUnit, "ユニットからターゲット切り替え", PinTypes.Input, InFlipUnit)]
[Pin(InFlipGimmick, "ギミックからターゲット切り替え", PinTypes.Input, InFlipGimmick)]
[Pin(InFlipTrick, "パネルからターゲット切り替え", PinTypes.Input, InFlipTrick)]
public partial class FlowNode_BattleUI : FlowNodePersistent
{
    private const int InFlipUnit = 7000, InFlipGimmick = 7001, InFlipTrick = 7002;

    // Names under which the windows and displays are known.
    public string CommandObjectID = "", QueueObjectID = "", QuestStatusID = "", MapHeightID = "", ElementDiagram = "", FukanCameraID = "";
    public string CameraControllerID = "", SkillListID = "", ItemListID = "", VirtualStickID = "", NextTargetButtonID = "";
    public string PrevTargetButtonID = "", ArenaActionCountID = "", PlayerActionCountID = "", EnemyActionCountID = "";
    public string RankingQuestActionCountID = "", WeatherInfoID = "", UnitChgListID = "";

    public TargetPlate? TargetMainTemplate;
    public TargetPlate? TargetSubTemplate;
    public TargetPlate? ObjectTargetTemplate;
    public TargetPlate? TrickTargetTemplate;
    public GameObject? AttachTargetPanel;

    /// <summary>Describes who acts, and what the action will do.</summary>
    [NonSerialized] public TargetPlate? TargetMain;

    /// <summary>Describes the unit aimed at.</summary>
    [NonSerialized] public TargetPlate? TargetSub;

    /// <summary>Describes a thing on the cell.</summary>
    [NonSerialized] public TargetPlate? TargetObjectSub;

    /// <summary>Describes a trap on the cell.</summary>
    [NonSerialized] public TargetPlate? TargetTrickSub;

    // Which plates have something to tell about the chosen cell.
    [NonSerialized] public bool IsEnableUnit;
    [NonSerialized] public bool IsEnableGimmick;
    [NonSerialized] public bool IsEnableTrick;

    private VirtualStick2? mVirtualStick;
    private UnitAbilitySkillList? mSkillListRef;
    private UnitCommands? mCommandWindow;
    private BattleInventory? mItemWindow;
    private BattleUnitChg? mUnitChgWindow;

    public VirtualStick2? VirtualStick => UpdateReference(ref mVirtualStick, VirtualStickID);
    public UnitAbilitySkillList? SkillWindow => UpdateReference(ref mSkillListRef, SkillListID);
    public UnitCommands? CommandWindow => UpdateReference(ref mCommandWindow, CommandObjectID);
    public BattleInventory? ItemWindow => UpdateReference(ref mItemWindow, ItemListID);
    public BattleUnitChg? UnitChgWindow => UpdateReference(ref mUnitChgWindow, UnitChgListID);

    /// <summary>The player is choosing a direction.</summary>
    public bool IsInputDirectionStarted { get; private set; }

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case InFlipUnit:
                TargetSub.OrNull()?.Close();
                if (TargetTrickSub)
                {
                    TargetTrickSub!.Open();
                    OnMapViewSelectGrid();
                }
                break;
            case InFlipGimmick:
                TargetObjectSub.OrNull()?.Close();
                TargetTrickSub.OrNull()?.Open();
                break;
            case InFlipTrick:
                TargetTrickSub.OrNull()?.Close();
                if (TargetSub && IsEnableUnit)
                {
                    TargetSub!.Open();
                    OnMapViewSelectUnit();
                }
                else if (IsEnableGimmick)
                {
                    TargetObjectSub.OrNull()?.Open();
                }
                break;
        }
    }

    public void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    public void HideTargetWindows()
    {
        TargetMain.OrNull()?.ForceClose(true);
        TargetSub.OrNull()?.ForceClose(true);
        TargetObjectSub.OrNull()?.ForceClose(true);
        TargetTrickSub.OrNull()?.ForceClose(true);
    }

    public void ClearEnableAll() => IsEnableUnit = IsEnableGimmick = IsEnableTrick = false;

    /// <summary>Whether the chosen cell needs two plates, between which the player flips.</summary>
    public bool IsNeedFlip() => IsEnableTrick && (IsEnableUnit || IsEnableGimmick);

    protected override void Start()
    {
        TargetMain = Create(TargetMainTemplate, AttachTargetPanel.OrNull() ?? GameObject);
        TargetSub = CreateBelow(TargetSubTemplate);
        TargetObjectSub = CreateBelow(ObjectTargetTemplate);
        TargetTrickSub = CreateBelow(TrickTargetTemplate);
    }

    /// <summary>Whatever opens over the battle, such as its menu, lies over these plates, too.</summary>
    private TargetPlate? CreateBelow(TargetPlate? template)
    {
        var plate = Create(template, GameObject);
        if (AttachTargetPanel) plate.OrNull()?.Transform.SiblingIndex = AttachTargetPanel!.Transform.SiblingIndex + 1;
        return plate;
    }

    private static TargetPlate? Create(TargetPlate? template, GameObject parent) =>
        template ? Objects.Copy(template!, parent.Transform) : null;

    private void SetVisible(bool visible)
    {
        if (this.Get<CanvasGroup>() is not { } group) return;
        group.Alpha = visible ? 1 : 0;
        group.BlocksRaycasts = visible;
    }

    private static T? UpdateReference<T>(ref T? cache, string id) where T : Component
    {
        if (cache) return cache;
        if (GameObjectID.FindGameObject(id) is not { } o)
        {
            DebugUtility.LogError(id + " は存在しません");
            return null;
        }
        cache = o.Get<T>();
        if (cache is null) DebugUtility.LogError(id + " は " + typeof(T).Name + " を含みません");
        return cache;
    }
}
