/*
 * Starts and stops a story's music and plays its voices. Both music commands also keep the battle
 * scene's EventPlayBgmID in step, if there is such a scene. A voice has a player of its own, which
 * its command polls in Update.
 */
namespace VIDA;

public class EventAction_BGM : InstantAction
{
    /// <summary>Pieces with these numbers are fetched only when a story needs them.</summary>
    public const int DEMO_BGM_ST = 34, DEMO_BGM_ED = 99;

    /// <summary>Empty for silence.</summary>
    public string BGM = "";

    public override string[]? GetUnManagedAssetListData() => GetUnManagedStreamAssets([BGM], isBGM: true);

    protected override void Act()
    {
        if (BGM == "") MySound.Instance.StopBGM();
        else MySound.Instance.PlayBGM(BGM, null, IsUnManagedAssets(BGM, isBGM: true));
        // Silence clears the noted track in any case; a track is noted only if the parent sequence
        // asks for it.
        if (BGM == "" || Sequence.OrNull()?.ParentSequence is { IsSavePlayBgmID: true }) SceneBattle.Instance.OrNull()?.EventPlayBgmID = BGM == "" ? null : BGM;
    }
}

public class Event2dAction_BGMStop : TimedAction
{
    public bool Async;
    public float fadeOutTime = 1;

    protected override float Seconds => fadeOutTime;
    protected override bool IsAsync => false;

    protected override bool Begin()
    {
        SceneBattle.Instance.OrNull()?.EventPlayBgmID = null;
        // False lets the script go on at once while the sound fades by itself, so IsAsync can stay
        // false.
        return MySound.Instance.StopBGMFadeOut(fadeOutTime) && !Async;
    }
}

/// <summary>Plays a voice, named as "sheet.cue", to its end.</summary>
public class EventAction_Voice : EventAction
{
    public string m_VoiceName = "";
    public bool m_Async;
    public float m_Delay;

    private MySound.Voice? m_Voice;

    public override void Update()
    {
        // Only an async voice is delayed; for others m_Delay has no effect.
        if (m_Voice is null && m_Async && (m_Delay -= Clock.Delta) > 0) return;
        // A name without exactly one dot leaves m_Voice null, and the branch below ends the
        // command.
        if (m_Voice is null && m_VoiceName.Split('.') is [var sheet, var cue]) (m_Voice = new(sheet, null, null, false)).Play(cue);
        else if (m_Voice is not { IsPlaying: true }) End(m_Async);
    }

    protected override void OnActivate() => Release(m_Async);

    protected override void OnDestroy() => m_Voice?.Cleanup();
}
