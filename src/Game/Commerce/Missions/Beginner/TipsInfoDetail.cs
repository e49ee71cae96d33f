/*
 * Shows the tip named by GlobalVars.SelectTips and reports it to the server once. On PIN_REQUEST
 * the window puts an unread tip into GlobalVars.RequestTips and fires the output for the request.
 * The node sends that name, adds the confirmed tip to mTips and clears RequestTips, so the same
 * tip is not sent again.
 */
namespace VIDA;

/// <summary>Shows the chosen tip, and has it reported as read.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 0)]
[Pin(PIN_REQUEST, "既読送信の前準備", PinTypes.Input, 10)]
[Pin(PIN_OUT_REQUEST, "既読送信", PinTypes.Output, 100)]
[Pin(PIN_OUT_DONOTHING, "何もしない", PinTypes.Output, 1000)]
public class TipsInfoDetail : Screen
{
    public const int PIN_INIT = 0, PIN_REQUEST = 10, PIN_OUT_REQUEST = 100, PIN_OUT_DONOTHING = 1000;

    public Label? TitleText, BodyText;

    private TipsParam? mTipsParam;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INIT) Initialize();
        if (pinID != PIN_REQUEST) return;
        bool isNew = mTipsParam != null && !GameManager.Instance.mTips.Contains(mTipsParam.iname);
        if (isNew) GlobalVars.RequestTips = mTipsParam!.iname;
        Fire(isNew ? PIN_OUT_REQUEST : PIN_OUT_DONOTHING);
    }

    public void Initialize()
    {
        // An unknown name gives null: the labels become empty, and a later PIN_REQUEST does
        // nothing.
        mTipsParam = Array.Find(GameManager.Instance.MasterParam.Tips ?? [], static tip => tip.iname == GlobalVars.SelectTips);
        GameUtility.SetText(TitleText, mTipsParam?.title ?? "");
        GameUtility.SetText(BodyText, mTipsParam?.text ?? "");
    }

    protected override void Awake() => Initialize();
}

[NodeType("System/ReqReadTips", DefaultNodeColor)]
[Pin(PIN_ID_REQUEST, "TIPS既読", PinTypes.Input, 0)]
[Pin(PIN_ID_SUCCESS, "成功", PinTypes.Output, 10)]
public class FlowNode_ReqReadTips : RequestNode<Json_ReturnTips>
{
    public const int PIN_ID_REQUEST = 0, PIN_ID_SUCCESS = 10;

    protected override (int Input, int Output) Way => (PIN_ID_REQUEST, PIN_ID_SUCCESS);

    protected override WebAPI? Ask()
    {
        // Success is reported without a request if no tip is noted or it is already in mTips.
        if (GlobalVars.RequestTips is not { } tip || Hub.mTips.Contains(tip)) return Skip(PIN_ID_SUCCESS);
        // Comes before the trophy data is gathered, so that progress made by this reading can go
        // along.
        Player.OnReadTips(tip);
        Hub.ServerSyncTrophyExecStart(out string trophies, out string challenges);
        return new ReqReadTips(tip, trophies, challenges, ResponseCallback);
    }

    protected override void Read(WWWResult www)
    {
        // Closes the sync that Ask began, before the base reads the answer.
        Hub.ServerSyncTrophyExecEnd(www);
        base.Read(www);
    }

    protected override void Take(Json_ReturnTips body)
    {
        if (body.tips is { } tip && !Hub.mTips.Contains(tip)) Hub.mTips.Add(tip);
        GlobalVars.RequestTips = null;
    }
}
