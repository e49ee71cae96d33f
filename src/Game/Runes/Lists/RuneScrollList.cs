namespace VIDA;

/// <summary>A grid of runes. It shows all it was given, or what is left of them by slot, the player's filter and who wears them.</summary>
public class RuneScrollList : Component
{
    public ContentController mContentController;
    public GameObject? mEmptyMessageText;

    private List<BindRuneData> mRuneDatasDefault = [];
    private List<RuneIconParam> mIconParams = [];

    public Action<BindRuneData>? OnSelected { get; set; }

    /// <summary>Those on show.</summary>
    public List<BindRuneData> RuneDatas { get; private set; } = [];

    public void Init(List<BindRuneData> runes) => RuneDatas = mRuneDatasDefault = runes;

    public void Filter(byte slot)
    {
        var filter = FilterRunePrefs.Load();
        RuneDatas = mRuneDatasDefault.FindAll(entry => IsFor(entry, slot) && entry.Rune!.Filter(filter));
    }

    /// <summary>So many there are for a slot, whatever the player's filter says.</summary>
    public int CountFor(byte slot, bool hidesWorn) => mRuneDatasDefault.Count(entry => IsFor(entry, slot) && !(hidesWorn && entry.GetOwner != null));

    /// <summary>Leaves out those that somebody wears.</summary>
    public void EquipHide() => RuneDatas = RuneDatas.FindAll(static entry => entry.GetOwner == null);

    public void Sort()
    {
        if (SortUtility.RuneSortCondition is not { } order) return;
        var prefs = SortUtility.Load_RuneSortFromCache();
        SortUtility.SortRune(order.sort_type, prefs.IsAscending, prefs.m_IsBaseParam, prefs.m_IsEvoParam, prefs.m_IsSetParam, RuneDatas);
    }

    /// <summary>Makes the grid anew.</summary>
    public void CreateContens(bool keepPlace = true)
    {
        mIconParams = RuneDatas.ConvertAll(rune => new RuneIconParam(rune, chosen => OnSelected?.Invoke(chosen)));
        GameUtility.SetGameObjectActive(mEmptyMessageText, RuneDatas.Count == 0);
        var position = keepPlace ? mContentController.GetAnchorePos() : default;
        var source = new ContentSource();
        source.SetTable([.. mIconParams]);
        mContentController.Initialize(source, position);
    }

    /// <summary>Brings what was added last into sight.</summary>
    public void ToEnd()
    {
        mContentController.anchoredPosition = mContentController.GetLastPageAnchorePos();
        mContentController.UpdateNode();
    }

    /// <summary>Redraws the runes in their places.</summary>
    public void Refresh() => mIconParams.ForEach(static row => row.Refresh());

    private static bool IsFor(BindRuneData entry, byte slot) => entry.Rune is { } rune && (slot == RuneSlotIndex.All || rune.Slot == slot);
}
