/*
 * Fills a scroll list with the voice lines of the unit bound to its object and plays the one
 * selected. Refresh takes the unit from the DataSource, so binding must come before OnOpen. It
 * loads the voice data and hands the cues to Fill, which reuses the rows in mItems. OnSelect
 * either shows a tooltip for a locked line or starts the voice through PlayVoice, and Update takes
 * the playing badge away when the sound ends. The voice data has to be cleaned up whenever it is
 * replaced or the list goes away.
 */
namespace VIDA;

/// <summary>Lists what the bound unit can say, and plays the line that is tapped. Locked lines tell what opens them.</summary>
public class PlayBackUnitVoice : Component
{
    public float TOOLTIP_POSITION_OFFSET_Y = 20;
    public Button? CloseButton, Bg;
    public Transform? ItemParent;
    public PlayBackUnitVoiceItem? ItemTemplate;
    public Tooltip? Preafab_UnlockConditionsTooltip;
    [NonSerialized] public Action? OnCloseEvent;

    /// <summary>
    /// Rows are only added, never removed; those not needed are hidden.
    /// </summary>
    private readonly List<PlayBackUnitVoiceItem> mItems = [];
    private UnitData? mCurrentUnit;
    private UnitData.UnitPlaybackVoiceData? mUnitVoiceData;
    private PlayBackUnitVoiceItem? mLastSelectItem;
    /// <summary>
    /// True from the start of a line until Update sees that it has ended.
    /// </summary>
    private bool mStartPlayVoice;
    private Tooltip? mUnlockConditionsTooltip;

    private ScrollView? ScrollRect => this.InChildren<ScrollView>();

    public void OnOpen() => Refresh();

    public void Refresh()
    {
        ScrollRect?.NormalizedPosition = Vector2.UnitY;
        // Hides all rows first, so those beyond a shorter new list, or all of them when an error
        // follows, do not show old lines.
        foreach (var item in mItems) item.GameObject.SetActive(false);
        if (DataSource.FindDataOfClass<UnitData>(GameObject, null) is not { } unit)
        {
            DebugUtility.LogError("UnitDataがBindされていません");
            return;
        }
        // Must happen before the field is overwritten, as the old data could not be reached
        // afterwards.
        mUnitVoiceData?.Cleanup();
        (mCurrentUnit, mUnitVoiceData) = (unit, unit.GetUnitPlaybackVoiceData());
        if (mUnitVoiceData is null) DebugUtility.LogError(unit.UnitID + " のボイスデータの読み込みに失敗しました");
        else if (!ItemParent || !ItemTemplate) DebugUtility.LogError("リストテンプレートが存在しません");
        else Fill(mUnitVoiceData.VoiceCueList);
    }

    public void OnSelect(PlayBackUnitVoiceItem item)
    {
        if (item.IsLocked)
        {
            ScrollRect?.Stop();
            ShowUnlockConditionsTooltip(item);
            return;
        }
        // Tapping the same row again skips this, since its badge is switched on just below.
        if (mLastSelectItem != item) mLastSelectItem.OrNull()?.SetPlayingBadge(false);
        mLastSelectItem = item;
        item.SetPlayingBadge(true);
        PlayVoice(item.CueName);
    }

    public void ShowUnlockConditionsTooltip(PlayBackUnitVoiceItem item)
    {
        if (!Preafab_UnlockConditionsTooltip) return;
        var row = (RectTransform)item.Transform;
        // Half the row's height is added to the offset: a row 60 high gives 20 + 30 = 50.
        Tooltip.SetTooltipPosition(row, new(0, TOOLTIP_POSITION_OFFSET_Y + row.Rect.Height / 2));
        // Closes the earlier tooltip before its field is reused, so one is open at most.
        CloseTooltip();
        mUnlockConditionsTooltip = Objects.Copy(Preafab_UnlockConditionsTooltip!);
        mUnlockConditionsTooltip.GameObject.SetActive(true);
        mUnlockConditionsTooltip.SetTooltipText(item.GetUnlockConditionsText());
    }

    /// <summary>Cuts the line that sounded before.</summary>
    public void PlayVoice(string name)
    {
        if (mCurrentUnit is null) DebugUtility.LogError("UnitDataが存在しません");
        else if (mUnitVoiceData?.Voice is not { } voice) DebugUtility.LogError("UnitVoiceが存在しません");
        else if (mCurrentUnit.GetUnitJobVoiceSheetName() is not { Length: > 0 } sheet) DebugUtility.LogError("UnitDataにボイス設定が存在しません");
        else
        {
            // The cue names carry the sheet name in front, which is cut off here: with sheet
            // "abc", "abc_hello" plays as "hello".
            voice.Play(name.Replace(sheet + "_", ""), 0, true);
            mStartPlayVoice = true;
        }
    }

    public void OnClose()
    {
        if (this.InParents<WindowController>() is not { } window)
        {
            DebugUtility.LogError("WindowControllerが存在しません");
            return;
        }
        // Comes before the listeners and the closing, so the voice data is released by the time
        // OnCloseEvent runs.
        mUnitVoiceData?.Cleanup();
        OnCloseEvent?.Invoke();
        window.Close();
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(ItemTemplate, false);

    protected override void Start()
    {
        CloseButton.OrNull()?.Clicked.Add(OnClose);
        Bg.OrNull()?.Clicked.Add(OnClose);
        // The tooltip is placed once and does not follow its row, so scrolling closes it.
        ScrollRect?.Moved.Add(_ => CloseTooltip());
    }

    protected override void Update()
    {
        // Does nothing while the voice still plays. Voice data that is gone counts as ended, so
        // the badge cannot stay on for it.
        if (!mStartPlayVoice || mUnitVoiceData?.Voice is { IsPlaying: true }) return;
        mStartPlayVoice = false;
        mLastSelectItem.OrNull()?.SetPlayingBadge(false);
    }

    protected override void OnDestroy()
    {
        mUnitVoiceData?.Cleanup();
        CloseTooltip();
    }

    private void Fill(List<UnitData.UnitVoiceCueInfo> lines)
    {
        while (mItems.Count < lines.Count)
        {
            var item = Objects.Copy(ItemTemplate!, ItemParent);
            // The variable is declared inside the loop, so each button keeps its own row. The
            // listener is added only here, not when a row is reused, or one tap would select it
            // several times.
            item.Get<VIDA_Button>()!.AddListener(_ => OnSelect(item));
            mItems.Add(item);
        }
        // Zip stops at the shorter side, which leaves the surplus rows hidden by Refresh.
        foreach (var (item, line) in mItems.Zip(lines))
        {
            item.SetUp(line);
            item.GameObject.Name = item.CueName;
            item.GameObject.SetActive(true);
        }
    }

    private void CloseTooltip()
    {
        // OrNull covers a tooltip that has already been destroyed.
        mUnlockConditionsTooltip.OrNull()?.Close();
        mUnlockConditionsTooltip = null;
    }
}
