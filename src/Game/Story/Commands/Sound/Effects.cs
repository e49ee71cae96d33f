/*
 * Plays single effects after a delay, repeats effects, and stops the repeated ones. A loop owns
 * its sound handle from PreStart until OnDestroy; the stop command finds that loop in the same
 * sequence by SE_ID and silences it through the handle.
 */
namespace VIDA;

/// <summary>Plays an effect, perhaps after a delay, and perhaps waits after it.</summary>
public class EventAction_SE : TimedAction
{
    public string m_CueName = "";
    public bool m_Async;
    public float m_Delay, m_Wait;

    private bool m_bPlay;

    /// <summary>
    /// With a delay of 0.5 and a wait of 1 this is 1.5 seconds, or 0.5 when async, where nothing
    /// waits for the sound.
    /// </summary>
    protected override float Seconds => m_Delay + (m_Async ? 0 : m_Wait);
    protected override bool IsAsync => m_Async;

    protected override bool Begin()
    {
        // Without a delay the effect plays right here, which matters because Begin then may return
        // false.
        Step(0);
        return Seconds > 0;
    }

    protected override void Step(float share)
    {
        // Step runs repeatedly, so the flag keeps the effect to a single play.
        if (m_bPlay || Elapsed < m_Delay) return;
        m_bPlay = true;
        MySound.Instance.PlaySEOneShot(m_CueName);
    }
}

/// <summary>Plays an effect again and again.</summary>
public class Event2dAction_SELoop : EventAction
{
    public string SE = "";
    public bool Loop, Async;
    public float Interval = 1;

    /// <summary>0 to go on until it is stopped.</summary>
    public int Count = 1;

    /// <summary>By this it is stopped.</summary>
    public string SE_ID = "";

    private float mTimer;

    public MySound.CueSheetHandle? HandleSE { get; private set; }

    public override void PreStart() => (HandleSE = MySound.CueSheetHandle.Create("SE", MySound.EType.SE))?.CreateDefaultOneShotSource();

    /// <summary>
    /// The timer starts at 0, so the first play comes at once. A looping Count of 3 with an
    /// Interval of 1 plays at about 0, 1 and 2 seconds, then ends. A Count of 0 is never counted
    /// down.
    /// </summary>
    public override void Update()
    {
        if ((mTimer -= Clock.Delta) > 0) return;
        mTimer = Interval;
        HandleSE?.PlayDefaultOneShot(SE, false, 0);
        if (!Loop || (Count != 0 && --Count <= 0)) End(Async);
    }

    protected override void OnActivate() => Release(Async);

    protected override void OnDestroy() => HandleSE?.Cleanup();
}

public class Event2dAction_SEStop : TimedAction
{
    public string SE_ID = "";
    public bool Async;
    public float fadeOutTime = 1;

    protected override float Seconds => fadeOutTime;
    protected override bool IsAsync => Async;

    protected override bool Begin()
    {
        var loop = Sequence!.Actions.OfType<Event2dAction_SELoop>().FirstOrDefault(loop => loop.SE_ID == SE_ID);
        loop?.HandleSE?.StopDefaultAll(fadeOutTime);
        // Fading alone would not do: the loop would play again at its next interval.
        loop?.enabled = false;
        return true;
    }
}
