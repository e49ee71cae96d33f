using Anchors = VIDA.EventDialogBubble.Anchors;

namespace VIDA;

/// <summary>A bubble in which somebody speaks: it has a voice, a place at the screen's edge, and its lines can be read again.</summary>
public abstract class SpeechBubble<T> : EventBubble<T> where T : SpeechBubble<T>
{
    private const float TopMargin = 30, BottomMargin = 20, SideMargin = 20;

    public float VoiceFadeOutSec = 0.1f;

    /// <summary>Kept free above a bubble at the top, for what stands there. Set before the anchor.</summary>
    public float HeadRoom;

    private MySound.Voice? mVoice;
    private Anchors mAnchor;

    /// <summary>The voice of the next text.</summary>
    public string? VoiceSheetName { get; set; }
    public string? VoiceCueName { get; set; }

    public bool IsVoicePlaying => mVoice is { IsPlaying: true };

    /// <summary>None and the centre leave it where its template is.</summary>
    public Anchors Anchor
    {
        get => mAnchor;
        set
        {
            if (mAnchor == value) return;
            mAnchor = value;
            if (value is Anchors.None or Anchors.Center) return;
            var (column, row) = (((int)value - 1) % 3, ((int)value - 1) / 3);
            Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new(column / 2f, 1 - row / 2f);
            Rect.AnchoredPosition = new(SideMargin * (1 - column), row switch { 0 => -TopMargin - Inset - HeadRoom, 2 => BottomMargin + Inset, _ => 0 });
        }
    }

    /// <summary>Further room above and below.</summary>
    protected virtual float Inset => 0;

    public override void Open()
    {
        base.Open();
        float unsafeMargin = Viewport.Height - SetCanvasBounds.GetSafeArea(bgScale: false).Height;
        if (Rect.AnchorMax.Y == 0 && Rect.AnchoredPosition.Y <= unsafeMargin) Rect.AnchoredPosition += new Vector2(0, unsafeMargin);
        EventScript.BackLogCanOpen = false;
        EventScript.SetButtonFront();
    }

    public override void Forward() => EventScript.BackLogCanOpen = false;

    public void FadeOutVoice() => EndVoice(VoiceFadeOutSec);

    public void StopVoice() => EndVoice(0);

    public void OnBackLogButtonClicked() => Skip();

    protected override void OnFlushed()
    {
        if (string.IsNullOrEmpty(VoiceSheetName) || string.IsNullOrEmpty(VoiceCueName))
        {
            FadeOutVoice();
            return;
        }
        mVoice?.Cleanup(); // it may still end what it says
        mVoice = new(VoiceSheetName, null, null, EventAction.IsUnManagedAssets(VoiceSheetName));
        mVoice.Play(VoiceCueName);
        VoiceCueName = null;
    }

    protected override void OnShown() => EventScript.BackLogCanOpen = true;

    protected override void Awake()
    {
        base.Awake();
        EventScript.OnBackLogButtonClicked += OnBackLogButtonClicked;
    }

    protected override void OnDestroy()
    {
        EventScript.OnBackLogButtonClicked -= OnBackLogButtonClicked;
        mVoice?.Cleanup();
        base.OnDestroy();
    }

    private void EndVoice(float fadeOutSec)
    {
        mVoice?.StopAll(fadeOutSec);
        mVoice?.Cleanup();
        mVoice = null;
    }
}
