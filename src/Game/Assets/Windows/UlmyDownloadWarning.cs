/*
 * Tells the size of the waiting download and takes a yes or no, from the buttons or from the input
 * pins. Whoever opens it sets OnClickYes and OnClickNo before Start, which connects the buttons
 * and decides whether cancel is shown. OnDecide and OnCancel both end by closing the canvas.
 */
namespace VIDA;

/// <summary>Asks before a download of the size it tells. Also the dialog of whoever opened it.</summary>
[NodeType("UI/DownloadWarning", DefaultNodeColor)]
[Pin(PIN_IN_YES, "Yes", PinTypes.Input, 1)]
[Pin(PIN_IN_NO, "No", PinTypes.Input, 2)]
[Pin(PIN_OUT_CLOSED, "Close Window", PinTypes.Output, 10)]
public partial class UlmyDownloadWarning : FlowNode
{
    public const int PIN_IN_YES = 1, PIN_IN_NO = 2, PIN_OUT_CLOSED = 10;

    public Button? m_decideButton, m_cancelButton;
    public Toggle? m_skipPromptToggle;
    public Label? m_downloadMsg;
    public bool m_allowCancel;
    public Label? Txt_Yes, Txt_No;
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickYes;
    /// <summary>
    /// Without a handler by the time of Start, the cancel button is hidden.
    /// </summary>
    [NonSerialized] public UIUtility.DialogResultEvent? OnClickNo;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_NO) OnCancel();
        else if (pinID == PIN_IN_YES) OnDecide();
        ActivateOutputLinks(PIN_OUT_CLOSED);
    }

    public void OnDecide()
    {
        // A handler takes the place of the approval, so it has to start or approve the download
        // itself if that is wanted.
        if (OnClickYes is { } yes) yes(GameObject);
        else AssetDownloader.ApproveDownload();
        UIUtility.PopCanvas();
    }

    public void OnCancel()
    {
        OnClickNo?.Invoke(GameObject);
        UIUtility.PopCanvas();
    }

    /// <summary>
    /// The setting is the reverse of the toggle: ticking skip stores false.
    /// </summary>
    public void OnSkipPromptAgreed(bool skip) => GameUtility.Config_ShowDownloadWarnings.Value = !skip;

    protected override void Awake()
    {
        base.Awake();
        Enabled = true; // until it has started, which is when whoever opened it has said what the buttons do
    }

    protected override void Start()
    {
        Enabled = false;
        if (m_decideButton) m_decideButton!.Clicked.Add(OnDecide);
        if (m_cancelButton) m_cancelButton!.Clicked.Add(OnCancel);
        GameUtility.SetGameObjectActive(m_cancelButton, OnClickNo is not null);
        // The size is read once, here; files queued later don't change the message.
        GameUtility.SetText(m_downloadMsg, LocalizedText.Get("Download.DOWNLOAD_PROMPT_MESSAGE", AssetDownloader.CurrentQueueSize));
        if (!m_skipPromptToggle) return;
        // Set before the listener is added, so that showing the setting doesn't write it back.
        m_skipPromptToggle!.IsOn = !GameUtility.Config_ShowDownloadWarnings.Value;
        m_skipPromptToggle.Changed.Add(OnSkipPromptAgreed);
    }
}
