using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Covers the picture between two steps of a match. It stands over a screen once; its motion has the states that are named here.</summary>
public class MultiPlayVersusGradientFade : Component
{
    public const string STATE_FADE_IN = "FadeIn", STATE_FADE_OUT = "FadeOut", STATE_FADE_IN_FINISH = "FadeInFinish", STATE_FADE_OUT_FINISH = "FadeOutFinish";

    private static MultiPlayVersusGradientFade? instance;

    private string mStateName = "";

    public static MultiPlayVersusGradientFade? Instance => instance.OrNull();

    public bool Fading { get; private set; }

    private CanvasGroup Group => this.Get<CanvasGroup>()!;

    /// <summary>Uncovers the picture. It can be touched once all of it shows.</summary>
    public void FadeIn() => Play(STATE_FADE_IN, STATE_FADE_IN_FINISH);

    /// <summary>Covers it; from then on nothing can be touched.</summary>
    public void FadeOut()
    {
        if (!Fading) Group.BlocksRaycasts = true;
        Play(STATE_FADE_OUT, STATE_FADE_OUT_FINISH);
    }

    protected override void Awake()
    {
        if (Instance) Objects.Destroy(GameObject);
        else instance = this;
    }

    protected override void Update()
    {
        if (!Fading || !this.Get<Animator>()!.State().Is(mStateName)) return;
        Fading = false;
        if (mStateName == STATE_FADE_IN_FINISH) Group.BlocksRaycasts = false;
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this)) instance = null;
    }

    private void Play(string state, string last)
    {
        if (Fading) return;
        (Fading, mStateName) = (true, last);
        this.Get<Animator>()!.Play(state);
    }
}

/// <summary>Goes on when the picture is covered or uncovered.</summary>
[Pin(PIN_IN_FADE_IN, "Fade In", Input), Pin(PIN_IN_FADE_OUT, "Fade Out", Input), Pin(PIN_OUT_FINISH, "Finish", Output)]
public class FlowNode_MP_Versus_GradientFade : RoomNode
{
    public const int PIN_IN_FADE_IN = 1, PIN_IN_FADE_OUT = 2, PIN_OUT_FINISH = 11;

    public override void OnActivate(int pinID)
    {
        if (MultiPlayVersusGradientFade.Instance is not { } fade)
        {
            DebugUtility.LogWarning("MultiPlayVersus専用です");
            return;
        }
        if (pinID == PIN_IN_FADE_IN) fade.FadeIn();
        else fade.FadeOut();
        Run(Wait(fade));
    }

    private static IEnumerable<int?> Wait(MultiPlayVersusGradientFade fade)
    {
        while (fade && fade.Fading) yield return null;
        yield return PIN_OUT_FINISH;
    }
}
