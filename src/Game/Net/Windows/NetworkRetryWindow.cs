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

    /// <summary>Leaves the game, in place of the way to the title: from there, too, a friend's game that is closed can't be reached.</summary>
    public Button ButtonQuit;

    [NonSerialized] public RetryWindowEvent? Delegate;

    private static NetworkRetryWindow? shown;

    public static NetworkRetryWindow? Shown => shown.OrNull();

    /// <summary>The key of its title.</summary>
    public string Trouble
    {
        set
        {
            if (Title) Title.Text = LocalizedText.Get(value);
        }
    }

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
        (shown, Trouble) = (this, "embed.CONN_RETRY");
        if (ButtonOk)
        {
            ButtonOk.Clicked.Add(OnOk);
            ButtonOk.GameObject.SetActive(Network.Refusal?.Invoke() is null); // with this line or version the friend's game lets nobody in
        }
        if (ButtonQuit)
        {
            ButtonQuit.Clicked.Add(Application.Quit);
            ButtonQuit.GameObject.SetActive(Network.IsAtFriends);
        }
        if (!ButtonCancel) return;
        if (SDK.Initialized && !Network.IsAtFriends) ButtonCancel.Clicked.Add(OnCancel);
        else ButtonCancel.GameObject.SetActive(false); // there is no earlier screen to go back to
    }

    private void OnOk() => Delegate?.Invoke(true);
    private void OnCancel() => Delegate?.Invoke(false);
}
