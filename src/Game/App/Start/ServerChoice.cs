/*
 * Holds two steps around choosing a server: a node that switches the host, and a screen that can
 * ask for a password. The screen confirms at once while IsNeedPassword is false; OnClick, tied to
 * the button in Start, checks the typed text instead.
 */
namespace VIDA;

/// <summary>Lets developers play on their own server.</summary>
[NodeType("System/SelectServer", DefaultNodeColor)]
[Pin(PIN_IN_STABLE, "安定版", PinTypes.Input, 0)]
[Pin(PIN_IN_DEVELOPMENT, "開発用", PinTypes.Input, 1)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output, 2)]
public class FlowNode_SelectServer : FlowNode
{
    public const int PIN_IN_STABLE = 0, PIN_IN_DEVELOPMENT = 1, PIN_OUT_DONE = 2;

    public override void OnActivate(int pinID)
    {
        // Only the development pin changes the host; the stable pin keeps whatever is configured,
        // and both leave by the same output.
        if (pinID == PIN_IN_DEVELOPMENT) Network.SetDefaultHostConfigured(GameUtility.DefaultDevServer);
        Enabled = false;
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}

/// <summary>Asks for a password before the choice of a server. Builds that players get need none, since they offer no choice.</summary>
[Pin(PIN_IN_START, "Start", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
public class ConfirmSelectAppServer : Screen
{
    public const int PIN_IN_START = 1;
    public const int PIN_OUT_SUCCESS = 10;
    public const int PIN_OUT_FAILED = 11;

    /// <summary>
    /// Name of the environment variable that OnClick's check reads, not the password itself.
    /// </summary>
    private const string PasswordSetting = "TESSARIL_DEVELOPER_PASSWORD";

    public GameObject? passwordDialog;
    public InputField? passwordInputFiled;
    public Button? decideBtn;

    public static bool IsNeedPassword() => false;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_START && !IsNeedPassword()) Confirm();
    }

    public void Confirm() => Fire(PIN_OUT_SUCCESS);

    public void OnClick()
    {
        if (passwordDialog) passwordDialog!.SetActive(false);
        // Empty input is refused before any comparison. After a wrong entry the Failed pin fires
        // from the message's callback, not right away.
        if (IsValidationPassword()) Confirm();
        else UIUtility.NegativeSystemMessage("パスワード入力", "入力したパスワードが間違っています", _ => Fire(PIN_OUT_FAILED));
    }

    /// <summary>Without a password in the environment none is right.</summary>
    public bool IsValidationPassword() =>
        passwordInputFiled.OrNull()?.Text is { Length: > 0 } text && text == Environment.GetEnvironmentVariable(PasswordSetting);

    protected override void Start() => decideBtn.OrNull()?.Clicked.Add(OnClick);
}
