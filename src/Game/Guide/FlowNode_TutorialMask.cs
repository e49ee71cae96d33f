using System.Collections;

namespace VIDA;

/// <summary>Lays a mask over the battle. The triggers on its object have told it where.</summary>
[Pin(PIN_IN_CREATE, "CREATE", PinTypes.Input)]
[Pin(PIN_OUT_DESTORY, "DESTORY", PinTypes.Output)]
[Pin(PIN_OUT_OPEND, "OPEND", PinTypes.Output)]
public class FlowNode_TutorialMask : FlowNodePersistent
{
    public const int PIN_IN_CREATE = 1, PIN_OUT_DESTORY = 101, PIN_OUT_OPEND = 102;

    public eComponentId ComponentId;

    /// <summary>Seconds in which the new mask takes no touch.</summary>
    public float NoResponseTime;
    public string MaskPath = "UI/TutMask";

    private Vector3 mWorldPosition;
    private TutorialMask.eActionType mActionType;
    private bool mIsWorld2Screen;
    private string? mText;
    private Vector2 mSize;
    private RectTransform[][] mLit = [];

    public enum eComponentId
    {
        MOVE_UNIT = 0,
        ATTACK_TARGET_DESC = 1,
        NORMAL_ATTACK_DESC = 2,
        ABILITY_DESC = 3,
        TAP_NORMAL_ATTACK = 4,
        EXEC_NORMAL_ATTACK = 5,
        SELECT_DIR = 6,
        CLOSE_BATTLE_INFO = 7,
        TAP_ABILITY = 8,
        SELECT_SKILL = 9,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CREATE && !string.IsNullOrEmpty(MaskPath)) StartTask(Create());
    }

    public void Setup(TutorialMask.eActionType action, Vector3 position, bool isWorld2Screen, string? text = null)
    {
        (mActionType, mText) = (action, text);
        (mWorldPosition, mIsWorld2Screen) = (position, isWorld2Screen);
    }

    public void SetupMaskSize(Vector2 size) => mSize = size;

    /// <summary>What is lit in its own form, each group as one.</summary>
    public void Light(params RectTransform[][] lit) => mLit = lit;

    public void OnOpendMask() => ActivateOutputLinks(PIN_OUT_OPEND);

    public void OnDestroyMask(GameObject mask) => ActivateOutputLinks(PIN_OUT_DESTORY);

    private IEnumerator Create()
    {
        var made = Objects.Copy(AssetManager.Load<GameObject>(MaskPath)!);
        var mask = made.InChildren<TutorialMask>(inactive: true)!;
        mask.GameObject.SetActive(false);
        yield return null;
        mask.GameObject.SetActive(true);
        mask.Setup(mActionType, mWorldPosition, mIsWorld2Screen, mText);
        mask.SetupMaskSize(mSize);
        mask.SetupNoResponseTime(NoResponseTime);
        mask.mLit = mLit;
        mask.mOpendMethod = OnOpendMask;
        made.Add<DestroyEventListener>().Listeners += OnDestroyMask;
    }
}
