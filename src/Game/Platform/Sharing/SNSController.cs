/*
 * Posts a picture of the screen to Twitter. TwitterMessage.Post picks the words and starts
 * SNSController.ScreenCapture, whose coroutine hides the button, grabs and stamps the picture,
 * then saves it on another thread while the flash plays. Posting waits for both.
 * IsProcessingCapture is set for the length of the run, and Post does nothing meanwhile, as
 * captures share one file and one fade layer.
 */
using System.Collections;

namespace VIDA;

/// <summary>Takes a stamped picture of the screen, with a flash and a click, and posts it.</summary>
public class SNSController : Jx.MonoSingleton<SNSController>
{
    /// <summary>
    /// The name is fixed, so each capture overwrites the last one.
    /// </summary>
    private const string SCREENSHOT_IMAGE_SAVE_DIR = "screenshot", SCREENSHOT_IMAGE_NAME = "ss.png";
    private const float FlashTime = 0.1f;

    public string ShutterSECueID = "";

    public static bool IsInstalled_Twitter { get; private set; }

    public bool IsProcessingCapture { get; private set; }

    public static void RefreshInstalled_Twitter() => IsInstalled_Twitter = SocialConnector.IsInstalled();

    /// <param name="hidden">Stays out of the picture.</param>
    /// <param name="test">Nothing is posted.</param>
    public void ScreenCapture(string message, string stampPath, GameObject? hidden, bool test = false) => StartTask(Capture(message, stampPath, hidden, test));

    protected override void Initialize() => Objects.Keep(GameObject);

    /// <summary>
    /// Runs on a worker thread. A failed write returns false, which Capture shows to the player as
    /// a failed post.
    /// </summary>
    private static bool Save(string file, Texture2D picture)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, picture.ToPng());
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtility.LogWarning(e.Message);
            return false;
        }
    }

    private IEnumerator Capture(string message, string stampPath, GameObject? hidden, bool test)
    {
        IsProcessingCapture = true;
        GameUtility.SetGameObjectActive(hidden, false);
        // The hidden object leaves the screen only once a frame is drawn without it, so the grab
        // has to wait for the end of this one.
        yield return WaitFor.EndOfFrame;
        // The namespace is needed: within this class the bare name means the method ScreenCapture.
        var picture = VIDA.ScreenCapture.Grab();
        GameUtility.SetGameObjectActive(hidden, true);
        // A stamp that can't be loaded is left out and the picture goes on without it. Stamping
        // comes before the save starts, so the worker has the finished picture to itself.
        if (AssetManager.Load<Texture2D>(stampPath) is { } stamp) VIDA.ScreenCapture.Stamp(picture, stamp);
        string file = Path.Combine(Paths.Persistent, SCREENSHOT_IMAGE_SAVE_DIR, SCREENSHOT_IMAGE_NAME);
        var saving = Task.Run(() => Save(file, picture));
        // The flash comes after the grab, or it would whiten the picture.
        yield return Shutter();
        while (!saving.IsCompleted) yield return null;
        if (!test)
        {
            // The task is complete by now, so Result doesn't block. If saving failed, nothing is
            // posted.
            bool posted = saving.Result && SocialConnector.PostMessage(SocialConnector.ServiceType.Twitter, message, "", file);
            UIUtility.SystemMessage(LocalizedText.Get(posted ? "sys.TWITTER_POSTED" : "sys.TWITTER_POSTMSG_ERROR"), null);
        }
        IsProcessingCapture = false;
    }

    private IEnumerator Shutter()
    {
        if (ShutterSECueID != "") MySound.Instance.PlaySEOneShot(ShutterSECueID);
        var fade = FadeController.Instance;
        var before = fade.GetCurrentColor(0);
        // Starts from transparent white, so that only the opacity changes during the fade.
        fade.SetCurrentColor(Color.White with { A = 0 }, 0);
        // Up to full white, then back to clear: 0.1 seconds each, about 0.2 in all.
        foreach (float alpha in (float[])[1, 0])
        {
            fade.FadeTo(Color.White with { A = alpha }, FlashTime, 0);
            // Gives the fade at least one frame before asking whether it still runs.
            do yield return null;
            while (fade.IsFading(0));
        }
        // Gives the layer back the colour it had before the flash.
        fade.SetCurrentColor(before, 0);
    }
}

/// <summary>A button that posts the screen, with the words that the tables propose for it.</summary>
public class TwitterMessage : Component
{
    public eTwitterMessageId mId;
    public string mAppendImagePath = "Twitter/twitter_logo";

    private string? mConditionsKey;

    /// <summary>The words for a screen and what happened on it; else those for the screen, else those for all.</summary>
    public static string? Compose(TwitterMessageParam[] messages, eTwitterMessageId id, string? condition)
    {
        // The common entry serves only when the screen has none of its own. A screen with an entry
        // but no fitting words gives null, even if the common entry has some.
        var details = (Array.Find(messages, message => message.Id == id) ?? Array.Find(messages, static message => message.Id == eTwitterMessageId.Common))?.Detail ?? [];
        // An exact match of the condition wins; otherwise the first words without a condition are
        // taken.
        var words = Array.Find(details, detail => detail.CndsKey == condition) ?? Array.Find(details, static detail => string.IsNullOrEmpty(detail.CndsKey));
        // The tags "a" and "b" become "#a #b".
        return words is null ? null
            : LocalizedText.Get("sys.TWITTER_POST_MESSAGE_FORMAT", words.Text, string.Join(' ', (words.HashTag ?? []).Select(static tag => "#" + tag)));
    }

    public void SetConditionsKey(string? key) => mConditionsKey = key;

    /// <summary>
    /// Hands over its own object to be hidden, so the button isn't in the picture. If Compose finds
    /// no words, nothing happens.
    /// </summary>
    public void Post()
    {
        if (SNSController.Instance.IsProcessingCapture) return;
        SNSController.RefreshInstalled_Twitter();
        if (!SNSController.IsInstalled_Twitter) DebugUtility.LogError("Twitterがインストールされていません");
        else if (GameManager.Instance.MasterParam.TwitterMessageParams is not [_, ..] messages) DebugUtility.LogError("MasterParam > TwitterMessage is not found!!");
        else if (Compose(messages, mId, mConditionsKey) is { } text) SNSController.Instance.ScreenCapture(text, mAppendImagePath, GameObject);
    }

    protected override void Awake()
    {
        SNSController.RefreshInstalled_Twitter();
        // Shows or hides the parent, and with it whatever surrounds the button. Without a parent
        // nothing changes.
        Transform.Parent?.GameObject.SetActive(SNSController.IsInstalled_Twitter);
    }
}
