using System.Collections;

namespace VIDA;

/// <summary>Shows a film, perhaps after a fade, and may offer to show it again.</summary>
[Pin(PIN_PLAY, "Play", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output)]
public class FlowNode_StreamingMovie : FlowNodePersistent
{
    public const int PIN_OUT_SUCCESS = 3, PIN_OUT_FAILED = 4, PIN_OUT_FINISHED = 5;
    public const int PIN_PLAY = 1000;

    private const float FadeTime = 1;

    public string FileName = "";

    /// <summary>Keys of the questions after the film, and when there is no network. Without one nothing is asked.</summary>
    public string ReplayText = "", RetryText = "";
    public bool AutoFade;
    public Color FadeColor = Color.Black;
    public StreamingMovie.eSkipType SkipType;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_PLAY) return;
        if (Application.Reachability != Reachability.None) StartTask(Play());
        else AskOrEnd(RetryText, 4);
    }

    private IEnumerator Play()
    {
        if (AutoFade)
        {
            CriticalSection.Enter(CriticalSections.Default);
            FadeController.Instance.FadeTo(FadeColor, FadeTime, 0);
            while (FadeController.Instance.IsFading(0)) yield return null;
            CriticalSection.Leave(CriticalSections.Default);
        }
        if (StreamingMovie.Instance.Play(FileName, notAgain => OnFinished(notAgain ? "" : ReplayText, 3), null, SkipType)) StreamingMovie.Instance.StopSound();
        else OnFinished("", 4); // another one is playing
    }

    private void OnFinished(string question, int pinID)
    {
        if (AutoFade) FadeController.Instance.FadeTo(Color.Clear, FadeTime, 0);
        if (this) AskOrEnd(question, pinID);
    }

    private void AskOrEnd(string question, int pinID)
    {
        if (question == "") End(null);
        else UIUtility.ConfirmBox(LocalizedText.Get(question), _ => OnActivate(PIN_PLAY), End);

        void End(GameObject? dialog)
        {
            ActivateOutputLinks(pinID);
            ActivateOutputLinks(PIN_OUT_FINISHED);
        }
    }
}
