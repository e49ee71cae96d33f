namespace VIDA;

// The sections, the pieces of one, and the player's own list.
public partial class JukeBoxWindow
{
    public ScrollItemCentering? SICSection;
    public ContentController? CcMusic, CcPlayList;
    public GameObject? EmptyPlayListText;

    /// <summary>A locked piece says what opens it.</summary>
    public bool IsUnlockCondDisp;

    private readonly Dictionary<JukeBoxItemSectionParam, Vector2> mAnchorPositionMusics = [];
    private JukeBoxItemSectionParam[] mSectionList = [];
    private JukeBoxItemSectionParam? mCurrentSection;
    private JukeBoxItemParam[] mMusicItemParamList = [], mPlayListItemParamList = [];

    private void CreateSectionList()
    {
        if (!SICSection || GameManager.Instance.MasterParam.JukeBoxSectionParams is not { Count: > 0 } sections) return;
        mSectionList = [.. sections.Select(static section => new JukeBoxItemSectionParam(section))];
        foreach (var (page, row) in mSectionList.Index()) row.OnClickAction = () => OnTapItemSection(row, page);
        mCurrentSection = mSectionList[0];
        SICSection!.Initialize(SourceOf(mSectionList), [.. mSectionList.Select(row => (Action)(() => OnTapItemSection(row, -1)))]);
    }

    private void CreateMusicList()
    {
        if (!CcMusic) return;
        mMusicItemParamList = [.. JukeBoxDataList.Where(track => track.param.SectionId == mCurrentSection?.SectionParam.Iname).Select(RowOf)];
        Fill(CcMusic!, mMusicItemParamList, mCurrentSection is null ? default : mAnchorPositionMusics.GetValueOrDefault(mCurrentSection));
    }

    private void CreatePlayList()
    {
        if (!CcPlayList) return;
        GameUtility.SetGameObjectActive(EmptyPlayListText, mCurrentPlayList.Count == 0);
        mPlayListItemParamList = [.. mCurrentPlayList.Select(RowOf)];
        Fill(CcPlayList!, mPlayListItemParamList, default);
    }

    private JukeBoxItemParam RowOf(JukeBoxData track) => new(track)
    {
        OnClickAction = () => OnTapItem(track),
        OnClickActionLock = () => OnTapItemLocked(track),
        LongTapAction = () => LongTapItem(track),
    };

    private void Fill(ContentController list, JukeBoxItemParam[] rows, Vector2 position)
    {
        MarkRows();
        list.Initialize(SourceOf(rows), position);
    }

    /// <summary>Tells every row whether it is the present one, new, or on the player's list.</summary>
    private void MarkRows()
    {
        var badges = LoadPrefsUnlockBadgeData().list;
        foreach (var row in mSectionList) row.Mark(row == mCurrentSection, badges.Exists(badge => badge.mSection == row.SectionParam.Iname));
        foreach (var row in mMusicItemParamList)
            row.Mark(row.ItemData == mCurrentMusic, badges.Exists(badge => badge.mIname == row.ItemData.param.Iname), IsEntryPlayList(row.ItemData));
        foreach (var row in mPlayListItemParamList) row.Mark(row.ItemData == mCurrentMusic, isNew: false, isListed: true);
    }

    /// <param name="page">Negative when the wheel has turned there by itself.</param>
    private void OnTapItemSection(JukeBoxItemSectionParam row, int page)
    {
        if (row == mCurrentSection || (page >= 0 && !SICSection!.ChangeCenterPage(page))) return;
        if (CcMusic) mAnchorPositionMusics[mCurrentSection!] = CcMusic!.anchoredPosition;
        mCurrentSection = row;
        CreateMusicList();
    }

    private void OnTapItem(JukeBoxData track)
    {
        Play(track, isPlayListFade: false);
        var badges = LoadPrefsUnlockBadgeData();
        if (mCurrentMode == eMode.PLAY_LIST || badges.list.RemoveAll(badge => badge.mIname == track.param.Iname) == 0) return;
        SavePrefsUnlockBadgeData(badges);
        MarkRows();
    }

    private void OnTapItemLocked(JukeBoxData track)
    {
        string locked = LocalizedText.Get("sys.JUKE_BOX_LOCKED");
        var (type, conditions) = (track.param.UnlockType, track.param.CondList);
        Tell(!IsUnlockCondDisp || conditions.Count == 0
            ? locked
            : string.Join('\n', [locked, LocalizedText.Get("sys.JUKE_BOX_LOCKED_COND"), .. conditions.Select(iname => ConditionText(type, iname))]));
    }

    private static void LongTapItem(JukeBoxData track) => Tell(LocalizedText.Get("sys.JUKE_BOX_SITUATION", track.param.Situation));

    private static string ConditionText(JukeBoxParam.eUnlockType type, string iname)
    {
        var game = GameManager.Instance;
        if (type == JukeBoxParam.eUnlockType.QUEST)
            return game.FindQuest(iname) is { } quest ? LocalizedText.Get("sys.JUKE_BOX_LOCKED_COND_QUEST", quest.title, quest.name) : "";
        return game.FindArea(iname) is { } area && game.FindWorld(area.section) is { } world
            ? LocalizedText.Get("sys.JUKE_BOX_LOCKED_COND_AREA", world.name, area.name)
            : "";
    }

    private static void Tell(string text) => UIUtility.SystemMessage(text, null);

    private static ContentSource SourceOf(IEnumerable<ContentSource.Param> rows)
    {
        var source = new ContentSource();
        source.SetTable([.. rows]);
        return source;
    }
}
