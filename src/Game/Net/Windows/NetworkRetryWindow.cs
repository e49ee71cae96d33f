using Vrn;

namespace VIDA;

/// <summary>Asks whether a failed request should be tried again.</summary>
public class NetworkRetryWindow : Component
{
    public delegate void RetryWindowEvent(bool retry);

    public Label Title;
    public Label Message;
    public Button ButtonOk;
    public Button ButtonCancel;

    [NonSerialized] public RetryWindowEvent? Delegate;

    public string? Body
    {
        get => Message.OrNull()?.Text;
        set
        {
            if (Message) Message.Text = value ?? "";
        }
    }

    protected override void Awake()
    {
        if (ButtonOk) ButtonOk.Clicked.Add(OnOk);
        if (!ButtonCancel) return;
        if (SDK.Initialized) ButtonCancel.Clicked.Add(OnCancel);
        else ButtonCancel.GameObject.SetActive(false); // there is no earlier screen to go back to
    }

    protected override void Start()
    {
        if (Title) Title.Text = LocalizedText.Get("embed.CONN_RETRY");
    }

    private void OnOk() => Delegate?.Invoke(true);
    private void OnCancel() => Delegate?.Invoke(false);
}
