namespace VIDA;

/// <summary>Turns the pages of the chosen tip, and has it reported as read. A new one is closed at its end.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 0)]
[Pin(PIN_NEXT_BUTTON, "次のページボタン", PinTypes.Input, 1)]
[Pin(PIN_PREV_BUTTON, "前のページボタン", PinTypes.Input, 2)]
[Pin(PIN_REQUEST, "既読送信の前準備", PinTypes.Input, 10)]
[Pin(PIN_OUT_REQUEST, "既読送信", PinTypes.Output, 100)]
[Pin(PIN_OUT_DONOTHING, "何もしない", PinTypes.Output, 1000)]
public class TipsInfoDetail : Screen
{
    public const int PIN_INIT = 0, PIN_NEXT_BUTTON = 1, PIN_PREV_BUTTON = 2, PIN_REQUEST = 10, PIN_OUT_REQUEST = 100, PIN_OUT_DONOTHING = 1000;
    public const string Pictures = "Tips/tips_images";

    /// <summary>Between what the pages say.</summary>
    private const char PageBreak = '|';

    /// <summary>Both lie in what holds their copies.</summary>
    public Image? ContentTemplate;
    public Toggle? TemplatePageIcon;
    public ScrollAutoFit? ScrollController;
    public Button? PrevButton, NextButton, CloseButton;
    public BackHandler? CloseButtonBackHandler;
    public Label? TitleText, BodyText;

    private TipsParam? mTipsParam;
    private List<Toggle> mToggleIconList = [];
    private int mCurrentPageIndex;

    /// <summary>Which tip it is.</summary>
    protected virtual string? Tip => GlobalVars.SelectTips;

    private bool IsRead => mTipsParam is not null && Hub.mTips.Contains(mTipsParam.iname);
    private int Last => Math.Max(mToggleIconList.Count - 1, 0);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INIT: Initialize(); break;
            case PIN_NEXT_BUTTON: Turn(1); break;
            case PIN_PREV_BUTTON: Turn(-1); break;
            case PIN_REQUEST:
                bool isNew = mTipsParam is not null && !IsRead;
                if (isNew) GlobalVars.RequestTips = mTipsParam!.iname;
                Fire(isNew ? PIN_OUT_REQUEST : PIN_OUT_DONOTHING);
                break;
        }
    }

    public void Initialize()
    {
        EnabledCloseButton(IsRead);
        var pictures = AssetManager.Load<SpriteSheet>(Pictures);
        string[] pages = mTipsParam?.images ?? [];
        ContentTemplate.Repeat(pages, (page, name) => page.Sprite = pictures?.GetSprite(name));
        mToggleIconList = TemplatePageIcon.Repeat(pages);
        ScrollController.OrNull()?.Movement = pages.Length > 1 ? ScrollMovement.Elastic : ScrollMovement.Clamped;
        ShowPage(0);
    }

    /// <summary>A drag leads to the next page, too.</summary>
    public void OnPageChanged()
    {
        if (ScrollController!.IsDrag) ShowPage(Math.Clamp(-ScrollController.GetCurrent(), 0, Last));
    }

    protected override void Awake()
    {
        mTipsParam = Hub.FindTips(Tip);
        GameUtility.SetText(TitleText, mTipsParam?.title ?? "");
        EnabledCloseButton(false);
    }

    private void Turn(int by)
    {
        if (mCurrentPageIndex + by < 0 || mCurrentPageIndex + by > Last) return;
        ShowPage(mCurrentPageIndex + by);
        ScrollController.OrNull()?.SetScrollToHorizontal(mCurrentPageIndex);
    }

    private void ShowPage(int index)
    {
        mCurrentPageIndex = index;
        GameUtility.SetText(BodyText, (mTipsParam?.text ?? "").Split(PageBreak).ElementAtOrDefault(index)?.Trim() ?? "");
        foreach (var (i, icon) in mToggleIconList.Index()) icon.IsOn = i == index;
        ChangeButtonInteractable();
    }

    private void ChangeButtonInteractable()
    {
        GameUtility.SetButtonIntaractable(NextButton, mCurrentPageIndex < Last);
        GameUtility.SetButtonIntaractable(PrevButton, mCurrentPageIndex > 0);
        if (mCurrentPageIndex == Last) EnabledCloseButton(true);
    }

    private void EnabledCloseButton(bool enabled)
    {
        GameUtility.SetButtonIntaractable(CloseButton, enabled);
        CloseButtonBackHandler.OrNull()?.Enabled = enabled;
    }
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
        if (GlobalVars.RequestTips is not { } tip || Hub.mTips.Contains(tip)) return Skip(PIN_ID_SUCCESS);
        Player.OnReadTips(tip);
        Hub.ServerSyncTrophyExecStart(out string trophies, out string challenges);
        return new ReqReadTips(tip, trophies, challenges, ResponseCallback);
    }

    protected override void Read(WWWResult www)
    {
        Hub.ServerSyncTrophyExecEnd(www);
        base.Read(www);
    }

    protected override void Take(Json_ReturnTips body)
    {
        if (body.tips is { } tip && !Hub.mTips.Contains(tip)) Hub.mTips.Add(tip);
        GlobalVars.RequestTips = null;
    }
}
