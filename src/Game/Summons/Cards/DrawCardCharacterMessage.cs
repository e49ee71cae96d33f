using static VIDA.Showing;

namespace VIDA;

/// <summary>What the dealer says, a letter at a time.</summary>
public class DrawCardCharacterMessage : Component
{
    private const float MESSAGE_SPEED = 0.05f;

    private static DrawCardCharacterMessage? mInstance;

    public GameObject? mMessageParent;
    public Label? mMessageText;

    private string mMessageString = "";
    private int mMessageIndex;
    private float mMessageSeconds;

    public static bool IsMessaging => mInstance != null && mInstance.mMessageIndex < mInstance.mMessageString.Length;

    public static void ShowMessage(string key) => Say(Words(key));

    public static void HiddenMessage() => Say("");

    /// <summary>Any button or key does it: the rest is said at once.</summary>
    public void Complete() => Put(mMessageText, mMessageString[..(mMessageIndex = mMessageString.Length)]);

    protected override void Awake()
    {
        mInstance = this;
        Reveal(mMessageParent, false);
    }

    protected override void Update()
    {
        if (IsMessaging && mMessageIndex > 0 && DeviceInput.AnyDown) Complete(); // not for the press that has made him speak
        if (mMessageIndex >= mMessageString.Length || (mMessageSeconds += Clock.Delta) < MESSAGE_SPEED) return;
        mMessageSeconds -= MESSAGE_SPEED;
        Put(mMessageText, mMessageString[..++mMessageIndex]);
    }

    private static void Say(string text)
    {
        if (mInstance == null)
        {
            DebugUtility.LogError("It is uninitialized.");
            return;
        }
        (mInstance.mMessageString, mInstance.mMessageIndex, mInstance.mMessageSeconds) = (text, 0, MESSAGE_SPEED);
        Reveal(mInstance.mMessageParent, text != "");
    }
}
