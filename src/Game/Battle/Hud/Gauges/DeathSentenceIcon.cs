using System.Collections;

namespace VIDA;

/// <summary>Counts down to a unit's death.</summary>
public class DeathSentenceIcon : Component
{
    [Stored] private GameObject? mDeathSentenceIconTemplate;

    private GameObject? mDeathIcon;
    private Label? mCountDownText;

    public GameObject? Template
    {
        set => mDeathSentenceIconTemplate = value;
    }

    public bool IsDeathSentenceCountDownPlaying { get; private set; }

    public void Init(Unit unit)
    {
        if (!mDeathSentenceIconTemplate) return;
        mDeathIcon = Objects.Copy(mDeathSentenceIconTemplate!, Transform);
        mCountDownText = mDeathIcon.InChildren<Label>(inactive: true);
        mDeathIcon.SetActive(false);
        DataSource.Bind(GameObject, unit);
    }

    public void Open() => GameUtility.SetGameObjectActive(mDeathIcon, true);

    public void Close() => GameUtility.SetGameObjectActive(mDeathIcon, false);

    public void UpdateCountDown(int count) => GameUtility.SetText(mCountDownText, count);

    /// <summary>Shows the step to a count, or only the count where there is no time.</summary>
    public void Countdown(int count, float seconds)
    {
        IsDeathSentenceCountDownPlaying = seconds > 0 && GameObject.ActiveInHierarchy;
        if (IsDeathSentenceCountDownPlaying) StartTask(PlayCountdown(count, seconds));
        else UpdateCountDown(count);
    }

    // A step that is cut short would else keep the battle waiting.
    protected override void OnDisable() => IsDeathSentenceCountDownPlaying = false;

    private IEnumerator PlayCountdown(int count, float seconds)
    {
        UpdateCountDown(count + 1);
        yield return WaitFor.Seconds(seconds * 0.5f);
        UpdateCountDown(count);
        yield return WaitFor.Seconds(seconds * 0.5f);
        IsDeathSentenceCountDownPlaying = false;
    }
}
