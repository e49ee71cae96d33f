namespace VIDA;

/// <summary>Covers a battle but for the one thing to touch, and does for the player what touching it would.</summary>
public class TutorialMask : Component
{
    public const string DESTROY_MASK_EVENT_NAME = "CLOSE_TUTORIAL_MASK";

    /// <summary>The hole. What catches touches around it hangs on it.</summary>
    public RectTransform? mMask;
    public Button? mEnableArea;
    public Button[] mDisableAreas = [];
    public GameObject? mArrow, mTextRoot;
    public Label? mText;
    public Spotlight? mDarkness;

    [NonSerialized] public Action? mOpendMethod;

    /// <summary>What is lit, each group as one; only the hole, if there is nothing here.</summary>
    [NonSerialized] public RectTransform[][] mLit = [];

    private bool mIsFinishSetup, mIsWorld2Screen;
    private Vector3 mTargetWorldPos, mTargetScreenPos;
    private eActionType mActionType;
    private float mNoResponseTime;
    private Vector2 mMaskSize;
    private Animator? mAnimator;

    public enum eActionType
    {
        MOVE_UNIT = 0,
        ATTACK_TARGET_DESC = 1,
        NORMAL_ATTACK_DESC = 2,
        ABILITY_DESC = 3,
        TAP_NORMAL_ATTACK = 4,
        EXEC_NORMAL_ATTACK = 5,
        SELECT_DIR = 6,
        TAP_ABILITY = 7,
        SELECT_SKILL = 8,
    }

    public void Setup(eActionType action, Vector3 position, bool isWorld2Screen, string? text)
    {
        if (!mMask) return;
        mMask!.GameObject.SetActive(true);
        mIsFinishSetup = true;
        mTargetWorldPos = position;
        mActionType = action;
        mIsWorld2Screen = isWorld2Screen;
        mArrow!.SetActive(string.IsNullOrEmpty(text));
        mTextRoot!.SetActive(!mArrow.Active);
        mText!.Text = text ?? "";
        mEnableArea!.Clicked.Add(OnInside);
        foreach (var area in mDisableAreas) area.Clicked.Add(OnOutside);
    }

    public void SetupMaskSize(Vector2 size) => mMaskSize = size;

    public void SetupNoResponseTime(float seconds) => mNoResponseTime = seconds;

    public void DestroyMask() => FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, DESTROY_MASK_EVENT_NAME);

    public void SelectDir() => DestroyMask();

    protected override void Awake()
    {
        mMask.OrNull()?.GameObject.SetActive(false);
        mAnimator = this.Get<Animator>();
    }

    protected override void Update()
    {
        if (!mIsFinishSetup) return;
        var point = mTargetWorldPos;
        if (mIsWorld2Screen && Camera.Main is { } camera) point = mTargetScreenPos = camera.ToScreen(point) with { Z = 0 };
        mMask!.AnchoredPosition = Local(point);
        mNoResponseTime = Math.Max(0, mNoResponseTime - Clock.Delta);
        if (mMaskSize != default) mMask.SizeDelta = Vector2.Abs(Local(new(mMaskSize, 0)) - Local(default));
        mDarkness.OrNull()?.Light([.. (mLit is [] ? [[mMask]] : mLit).Select(mDarkness!.Around)]);
        if (mOpendMethod is not { } opened || !(mAnimator.OrNull()?.State().Time >= 1)) return;
        mOpendMethod = null;
        opened();
    }

    private Vector2 Local(Vector3 point) => Transform.ToLocal(point).AsVector2();

    private void OnInside()
    {
        if (mNoResponseTime > 0) return;
        var battle = SceneBattle.Instance.OrNull();
        var commands = battle?.BattleUI?.CommandWindow;
        switch (mActionType)
        {
            case eActionType.MOVE_UNIT:
                if (battle?.VirtualStickMoveInput is not { } input) return;
                input.MoveUnit(mTargetScreenPos);
                break;
            case eActionType.TAP_NORMAL_ATTACK: Press(commands?.AttackButton); break;
            case eActionType.EXEC_NORMAL_ATTACK: Press(commands?.OKButton); break;
            case eActionType.TAP_ABILITY:
                if (commands?.AbilityButtons is not [_, var second, ..]) return;
                Press(second);
                break;
            case eActionType.SELECT_SKILL: Press(battle?.BattleUI?.SkillWindow?.GetSkillObjectTransform(0)?.GameObject); break;
        }
        DestroyMask();

        static void Press(GameObject? button) => button.OrNull()?.Get<Button>()?.Clicked.Invoke();
    }

    private void OnOutside()
    {
        if (mNoResponseTime <= 0 && mActionType is eActionType.ATTACK_TARGET_DESC or eActionType.NORMAL_ATTACK_DESC or eActionType.ABILITY_DESC) DestroyMask();
    }
}
