/*
 * Runs the music player screen. Awake prepares the tracks and hides the window; the Initialize pin
 * then starts the opening tune, shows the window and has the lists made. Play is where one track
 * gives way to another: it records the track in mCurrentMusic, starts its sound, and leaves the
 * naming to a task that waits for the fade. In play list mode the sound system's event tag calls
 * back here, and the next track in the list goes to Play. OnDestroy gives back what the screen
 * took: the instance, the sleep setting, the home music and the callback.
 */
using System.Collections;

namespace VIDA;

/// <summary>The game's music to listen to: by section, or as a list of the player's own that plays through by itself.</summary>
[Pin(PIN_IN_INITIALIZE, "Initialize", PinTypes.Input, PIN_IN_INITIALIZE)]
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input, PIN_IN_REFRESH)]
[Pin(PIN_IN_TO_MUSIC_LIST, "ToMusicList", PinTypes.Input, PIN_IN_TO_MUSIC_LIST)]
[Pin(PIN_IN_TO_PLAY_LIST, "ToPlayList", PinTypes.Input, PIN_IN_TO_PLAY_LIST)]
[Pin(PIN_IN_PLAY_LIST_ADD, "PlayList Add", PinTypes.Input, PIN_IN_PLAY_LIST_ADD)]
[Pin(PIN_IN_PLAY_LIST_DEL, "PlayList Del", PinTypes.Input, PIN_IN_PLAY_LIST_DEL)]
[Pin(PIN_OUT_INITIALIZED, "Initialized", PinTypes.Output, PIN_OUT_INITIALIZED)]
public partial class JukeBoxWindow : Screen
{
    public const int PIN_IN_INITIALIZE = 1, PIN_IN_REFRESH = 2, PIN_IN_TO_MUSIC_LIST = 11, PIN_IN_TO_PLAY_LIST = 21;
    public const int PIN_IN_PLAY_LIST_ADD = 31, PIN_IN_PLAY_LIST_DEL = 32, PIN_OUT_INITIALIZED = 101;
    /// <summary>
    /// The play list's fade is also the time that ChangeJukeBoxParamWait waits, so the name changes
    /// when the old piece has gone.
    /// </summary>
    private const float BGM_FADE_OUT_TIME = 1, BGM_MYLIST_FADEOUT_TIME = 3;
    private const string EVENT_TAG_NAME = "tag_end";

    private static JukeBoxWindow? mInstance;

    public GameObject? Window, GoMusicListTop, GoPlayListTop;

    /// <summary>The one shows in silence, the other tells of what plays.</summary>
    public GameObject? PlayingBase, PlayingInfo;
    public GameObject? GoPlayListAdd, GoPlayListDel;
    public Slider? BGMVolume;
    public Label? LyricsName;
    public GameObject? LyricsObject, ExternalLinkButton, ExternalLinkMaskButton;
    public string StartBGMName = "BGM_0002";

    /// <summary>
    /// Initialize starts StartBGMName without setting this, and while it is null event tags are
    /// ignored and there is no link to open.
    /// </summary>
    private JukeBoxData? mCurrentMusic;
    private eMode mCurrentMode;

    public enum eMode
    {
        MUSIC_LIST = 0,
        PLAY_LIST = 1,
    }

    public static JukeBoxWindow? Instance => mInstance.OrNull();

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_INITIALIZE: Initialize(); break;
            case PIN_IN_REFRESH: Refresh(); break;
            case PIN_IN_TO_MUSIC_LIST: CurrentModeChange(eMode.MUSIC_LIST); break;
            case PIN_IN_TO_PLAY_LIST: CurrentModeChange(eMode.PLAY_LIST); break;
            // Both pins do the same: they ask anew whether the current track is listed, swap the
            // two buttons to match, and make the play list again.
            case PIN_IN_PLAY_LIST_ADD or PIN_IN_PLAY_LIST_DEL:
                RefrectPlayListAddDel(IsEntryPlayList(mCurrentMusic));
                CreatePlayList();
                break;
        }
    }

    public void OnClickURLLink()
    {
        // Zero or less means no link, and so does no current track. A link of 3 looks up its
        // address under sys.JUKE_BOX_EXTERNAL_LINK_3.
        if (mCurrentMusic?.param.ExternalLink is > 0 and int link) Application.OpenAddress(LocalizedText.Get("sys.JUKE_BOX_EXTERNAL_LINK_" + link));
    }

    protected override void Awake()
    {
        if (!mInstance) mInstance = this;
        GameUtility.SetNeverSleep();
        JukeBoxDataList = [.. (GameManager.Instance.MasterParam.JukeBoxParams ?? []).Select(static track => new JukeBoxData(track))];
        GameUtility.SetGameObjectActive(Window, false);
        ShowLink(false);
        // The jukebox starts at the music volume but keeps its own setting, so moving the slider
        // here leaves Config_MusicVolume as it was.
        GameUtility.Config_JukeboxVolume = GameUtility.Config_MusicVolume;
        if (!BGMVolume) return;
        BGMVolume!.Value = GameUtility.Config_MusicVolume;
        BGMVolume.Changed.Add(static volume => GameUtility.Config_JukeboxVolume = volume);
    }

    protected override void OnDestroy()
    {
        if (mInstance == this) mInstance = null;
        GameUtility.SetDefaultSleepSetting();
        FlowNode_PlayBGM.PlayHomeBGM();
        MySound.RemoveEventTagCallback(EventTagCallback);
    }

    // The lists measure themselves, so the window shows before they are made.
    private void Initialize()
    {
        MySound.Instance.PlayBGMJukebox(StartBGMName, null, BGM_FADE_OUT_TIME, false);
        GameUtility.SetGameObjectActive(Window, true);
        if (Window.OrNull()?.Transform is RectTransform body) UiLayout.RebuildNow(body);
        CreateSectionList();
        CreateMusicList();
        CreatePlayList();
        CurrentModeChange(eMode.MUSIC_LIST);
        GameUtility.SetGameObjectActive(PlayingBase, true);
        // The window opens in its silent look. PlayingInfo appears once a track has been played
        // and named.
        GameUtility.SetGameObjectActive(PlayingInfo, false);
        MySound.AddEventTagCallback(EventTagCallback, EVENT_TAG_NAME);
        Fire(PIN_OUT_INITIALIZED);
    }

    private void Refresh()
    {
        // Remakes the list of the current mode and leaves the other as it is, then reads the texts
        // of the current track again.
        if (mCurrentMode == eMode.PLAY_LIST) CreatePlayList();
        else CreateMusicList();
        if (PlayingInfo) GameParameter.UpdateAll(PlayingInfo!);
        SetLyricsName(mCurrentMusic?.param);
    }

    private void CurrentModeChange(eMode mode)
    {
        mCurrentMode = mode;
        GameUtility.SetGameObjectActive(GoMusicListTop, mode == eMode.MUSIC_LIST);
        GameUtility.SetGameObjectActive(GoPlayListTop, mode == eMode.PLAY_LIST);
    }

    private void Play(JukeBoxData track, bool isPlayListFade)
    {
        // Choosing the current track again does nothing, so it plays on without a restart.
        if (track == mCurrentMusic) return;
        // This is set before the task starts, because the task compares its own track with it to
        // learn whether it is still wanted.
        mCurrentMusic = track;
        MarkRows();
        MySound.Instance.PlayBGMJukebox(track.param.Cue, track.param.Sheet, isPlayListFade ? BGM_MYLIST_FADEOUT_TIME : BGM_FADE_OUT_TIME,
            EventAction.IsUnManagedAssets(track.param.Sheet, isBGM: true));
        GameUtility.SetGameObjectActive(PlayingBase, false);
        foreach (var button in new[] { GoPlayListAdd, GoPlayListDel }) GameUtility.SetGameObjectActive(button, false); // until the piece is named that they mean
        // A direct choice passes 0 and is named on the next frame; a step in the play list waits 3
        // seconds. Without PlayingInfo no task runs, and the add and delete buttons stay hidden.
        if (PlayingInfo) StartTask(ChangeJukeBoxParamWait(track, isPlayListFade ? BGM_MYLIST_FADEOUT_TIME : 0));
    }

    /// <summary>A piece is named only once the one before it has faded.</summary>
    private IEnumerator ChangeJukeBoxParamWait(JukeBoxData track, float seconds)
    {
        float due = Clock.Now + seconds;
        // The yield comes before the test, so one frame passes even when the wait is 0.
        do yield return null;
        while (Clock.Now < due);
        // If another track was chosen during the wait, this task ends without touching the
        // display, and the later track's own task names it.
        if (track != mCurrentMusic) yield break;
        DataSource.Bind(PlayingInfo!, track.param);
        PlayingInfo!.SetActive(true);
        GameParameter.UpdateAll(PlayingInfo);
        SetLyricsName(track.param);
        ShowLink(track.param.ExternalLink > 0);
        RefrectPlayListAddDel(IsEntryPlayList(track));
    }

    private void EventTagCallback(string words)
    {
        // A list of fewer than two tracks has nothing to move on to.
        if (mCurrentMusic is null || mCurrentMode != eMode.PLAY_LIST || mCurrentPlayList.Count < 2) return;
        // The remainder leads from the last track back to the first: with 3 tracks and place 2, (2
        // + 1) % 3 is 0. A current track that isn't in the list gives -1, and nothing follows it.
        if (mCurrentPlayList.IndexOf(mCurrentMusic) is >= 0 and int place) Play(mCurrentPlayList[(place + 1) % mCurrentPlayList.Count], isPlayListFade: true);
    }

    private void SetLyricsName(JukeBoxParam? track)
    {
        GameUtility.SetText(LyricsName, track?.Lyricist ?? "");
        GameUtility.SetGameObjectActive(LyricsObject, track is { Lyricist.Length: > 0 });
    }

    private void ShowLink(bool exists)
    {
        GameUtility.SetGameObjectActive(ExternalLinkButton, exists);
        // The mask takes the button's place, so exactly one of the two is switched on.
        GameUtility.SetGameObjectActive(ExternalLinkMaskButton, !exists);
    }

    private void RefrectPlayListAddDel(bool listed)
    {
        GameUtility.SetGameObjectActive(GoPlayListAdd, !listed);
        GameUtility.SetGameObjectActive(GoPlayListDel, listed);
    }
}
