using System.Globalization;
using static VIDA.PlayerPrefsUtility;

namespace VIDA;

/// <summary>What a new room will be like. The request that makes it reads what is left here.</summary>
public class MultiPlayRoomCreateController : Widget
{
    public const string LockVariable = "MultiPlayPasscode";

    public Toggle? PassToggle, LimitToggle, ClearToggle, AutoToggle;

    /// <summary>Lies over the conditions while they don't count.</summary>
    public GameObject? DetailFilter;
    public ScrollablePulldown? UnitLvPulldown, BattleSpeedPulldown;
    public InputField? Comment;

    private int mNowSelIdx;

    private static int[] Levels => [0, .. (Hub.MasterParam.GetMultiPlayLimitUnitLv() ?? []).Where(static level => level > 0)];

    protected override void Start()
    {
        DataSource.Bind(GameObject, Hub.FindQuest(GlobalVars.SelectedQuestID));
        GameParameter.UpdateAll(GameObject);
        Switch(PassToggle, FlowNode_Variable.Get(LockVariable) == MultiPlayAPIRoom.LOCKED, OnPassToggle);
        Switch(LimitToggle, GlobalVars.SelectedMultiPlayLimit, OnLimitToggle);
        Switch(ClearToggle, GlobalVars.MultiPlayClearOnly, OnClearToggle);
        Switch(AutoToggle, GetInt(MULTI_AUTO_ALLOWED) != 0, static on => SetInt(MULTI_AUTO_ALLOWED, on ? 1 : 0));
        foreach (var (i, level) in Levels.Index())
            UnitLvPulldown!.AddItem(LocalizedText.Get(level == 0 ? "sys.MULTI_JOINLIMIT_NONE" : "sys.MULTI_JOINLIMIT_OVER", level), i);
        UnitLvPulldown!.Selection = mNowSelIdx = Math.Max(Array.LastIndexOf(Levels, GlobalVars.MultiPlayJoinUnitLv), 0);
        UnitLvPulldown.OnSelectionChangeDelegate = OnUnitLvChange;
        BattleSpeedController.Offer(BattleSpeedPulldown!, GetFloat(MULTI_BATTLE_SPEED, 1));
        BattleSpeedPulldown!.OnSelectionChangeDelegate = SetBattleSpeed;
        Comment!.Text = FlowNode_MP_API_CoopMakeRoom.SavedComment;
        Comment.EditEnded.Add(static text => FlowNode_MP_API_CoopMakeRoom.SavedComment = text);
    }

    protected override void Update() => GameUtility.SetGameObjectActive(DetailFilter, PassToggle!.IsOn || !LimitToggle!.IsOn);

    private static void Switch(Toggle? toggle, bool isOn, Action<bool> changed)
    {
        toggle!.IsOn = isOn;
        toggle.Changed.Add(changed);
    }

    private static void OnPassToggle(bool on) => FlowNode_Variable.Set(LockVariable, on ? MultiPlayAPIRoom.LOCKED : "0");

    private static void OnLimitToggle(bool on) => GlobalVars.SelectedMultiPlayLimit = on;

    private static void OnClearToggle(bool on) => GlobalVars.MultiPlayClearOnly = on;

    private static void SetBattleSpeed(int index) => SetFloat(MULTI_BATTLE_SPEED, BattleSpeedController.CreateBattleSpeedList()[index]);

    /// <summary>Nobody may ask for a level that none of their own units has.</summary>
    private void OnUnitLvChange(int index)
    {
        if (Hub.Player.Units!.Exists(unit => !unit.IsRental && unit.Lv >= Levels[index]))
        {
            (mNowSelIdx, GlobalVars.MultiPlayJoinUnitLv) = (index, Levels[index]);
            return;
        }
        UnitLvPulldown!.Selection = mNowSelIdx;
        UIUtility.SystemMessage(LocalizedText.Get("sys.MULTI_LIMIT_ERROR"), null);
    }
}

/// <summary>Takes the number of a room from where the player types it, or an invitation that is pasted there: its link leads in at once.</summary>
[Pin(PIN_OUT_ON_EDITED, "Edited", PinTypes.Output)]
public class FlowNode_MP_OnEndEditRoomID : FlowNodePersistent
{
    public const int PIN_OUT_ON_EDITED = 1;

    public InputField? Target;

    public override void OnActivate(int pinID)
    {
    }

    protected override void Start()
    {
        Target!.Changed.Add(text =>
        {
            if (FlowNode_OnUrlSchemeLaunch.FindLink(text) is not { } link) return;
            Target.Text = "";
            FlowNode_OnUrlSchemeLaunch.Follow(link);
        });
        Target.EditEnded.Add(text =>
        {
            if (text == "") return;
            GlobalVars.SelectedMultiPlayRoomID = int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
            ActivateOutputLinks(PIN_OUT_ON_EDITED);
        });
    }
}
