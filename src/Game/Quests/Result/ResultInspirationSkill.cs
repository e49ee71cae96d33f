namespace VIDA;

/// <summary>Tells after a battle, one by one, which inspired skills rose and which came new.</summary>
[Pin(PIN_IN_START, "開始", PinTypes.Input)]
[Pin(PIN_OUT_EXIT, "終了", PinTypes.Output)]
public class ResultInspirationSkill : Screen
{
    public const int PIN_IN_START = 1, PIN_OUT_EXIT = 101;

    private static readonly Queue<(BattleCore.Record.InspResult Entry, bool IsNew)> Waiting = [];

    public GameObject Window;
    public GameObject[] GoInsps = [], GoLvUps = [];
    public GrowthRow Ability;

    /// <summary>Names the skill that made way for a new one.</summary>
    public Label Former;
    public VIDA_Button NextBtn;

    public static bool IsRemainEffect => Waiting.Count > 0;

    public static void InitEffect()
    {
        Waiting.Clear();
        if (SceneBattle.Instance.OrNull()?.ResultData?.Record is not { } record) return;
        foreach (var entry in record.mInspResultLvUpList) Waiting.Enqueue((entry, false));
        foreach (var entry in record.mInspResultInspList) Waiting.Enqueue((entry, true));
    }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_START || !Waiting.TryDequeue(out var next)) return;
        foreach (var part in GoInsps) part.SetActive(next.IsNew);
        foreach (var part in GoLvUps) part.SetActive(!next.IsNew);
        DataSource.Bind(Window, next.Entry.mUnitData);
        DataSource.Bind(Window, next.Entry.mArtifactData);
        Ability.Show(next.Entry.mAbilityData);
        var skill = next.Entry.mArtifactData.InspirationSkillList?.Find(skill => skill.AbilityData?.Param == next.Entry.mAbilityData.Param);
        bool replaces = next.IsNew && skill?.InspSkillParam.Parent is { IsBase: false };
        Former.GameObject.SetActive(replaces);
        if (replaces) Former.Text = LocalizedText.Get("sys.ARTI_INSP_REPLACES", skill!.InspSkillParam.Parent!.Ability?.name);
        Window.SetActive(true);
        GameParameter.UpdateAll(Window);
    }

    protected override void Awake()
    {
        Window.SetActive(false);
        Popup.Bind(NextBtn, () =>
        {
            Window.SetActive(false);
            Fire(PIN_OUT_EXIT);
        });
    }
}

[NodeType("Battle/IsRemainResultInspirationSkill", DefaultNodeColor)]
[Pin(PIN_IN_IS_EXIST, "ひらめき演出があるか？(初期化)", PinTypes.Input)]
[Pin(PIN_IN_IS_NEXT, "まだひらめき演出があるか？(継続)", PinTypes.Input)]
[Pin(PIN_OUT_YES, "ある", PinTypes.Output)]
[Pin(PIN_OUT_NO, "ない", PinTypes.Output)]
public class FlowNode_IsRemainResultInspirationSkill : FlowNode
{
    public const int PIN_IN_IS_EXIST = 1, PIN_IN_IS_NEXT = 11, PIN_OUT_YES = 111, PIN_OUT_NO = 112;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_IS_EXIST) ResultInspirationSkill.InitEffect();
        if (pinID is PIN_IN_IS_EXIST or PIN_IN_IS_NEXT) ActivateOutputLinks(ResultInspirationSkill.IsRemainEffect ? PIN_OUT_YES : PIN_OUT_NO);
    }
}
