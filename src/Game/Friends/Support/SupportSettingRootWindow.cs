/*
 * Lets the player choose which units to lend, one for each place, where the index is the element
 * and 0 is the main unit. It keeps two arrays of ids: the current choice and what the server has.
 * Loading by ids sets both, while Choose and the "SET" and "REMOVE" events change only the first.
 * INPUT_CHANGE_SUPPORT compares the two and fires one of two pins. After a save,
 * "SYNC_SUPPORT_IDS" has to bring them level, or the window goes on reporting a change.
 */
namespace VIDA;

/// <summary>Which units somebody lends. For the player's own, it knows whether they differ from what the server has.</summary>
[Pin(INPUT_CHANGE_SUPPORT, "Is Change Unit", PinTypes.Input)]
[Pin(INPUT_REFRESH, "Refresh", PinTypes.Input)]
[Pin(OUTPUT_CHANGE_SUPPORT_SET, "Changed", PinTypes.Output)]
[Pin(OUTPUT_CHANGE_SUPPORT_NONE, "No Change", PinTypes.Output)]
public class SupportSettingRootWindow : Screen
{
    public const int INPUT_CHANGE_SUPPORT = 1, INPUT_REFRESH = 2, OUTPUT_CHANGE_SUPPORT_SET = 100, OUTPUT_CHANGE_SUPPORT_NONE = 101;
    private const long DEFAULT_UNITDATA = 0;

    public SupportElementList? m_UnitElementList;
    public Button? ClearButton;

    /// <summary>
    /// The two must never be the same array, because places are written one by one and a shared
    /// array would hide each change.
    /// </summary>
    private long[] m_UnitUniequeIDs = new long[SupportData.Slots], m_UnitDefaultUniequeIDs = new long[SupportData.Slots];
    private UnitListWindow? mPicker;

    public override void Activated(int pinID)
    {
        // Drops unsaved choices by loading the server's ids again.
        if (pinID == INPUT_REFRESH) SetSupportUnitData(m_UnitDefaultUniequeIDs);
        else if (pinID == INPUT_CHANGE_SUPPORT)
            Fire(m_UnitUniequeIDs.SequenceEqual(m_UnitDefaultUniequeIDs) ? OUTPUT_CHANGE_SUPPORT_NONE : OUTPUT_CHANGE_SUPPORT_SET);
    }

    /// <summary>Opens the list of those who could stand in a place. It tells of the choice by "SET" or "REMOVE".</summary>
    public void Choose(int element)
    {
        // The picker is made once and reused, so its data is cleared before each opening.
        if (mPicker == null) mPicker = Objects.Copy(AssetManager.Load<GameObject>(UnitManagementWindow.PATH_UNIT_LIST_WINDOW)!).Get<UnitListWindow>()!;
        mPicker.ClearData();
        mPicker.AddData(UnitListWindow.DATA_ELEMENT, element);
        mPicker.AddData(UnitListWindow.DATA_UNIT, Player.FindUnitDataByUniqueID(m_UnitUniequeIDs[element]));
        // The main place takes units of any element; place 3 lists only those whose element is 3.
        mPicker.AddData(UnitListWindow.DATA_UNITS, Player.Units!.Where(unit => element == 0 || (int)unit.Element == element).ToArray());
        mPicker.OnActivate(UnitListWindow.INPUT_UNITWINDOW_SUPPORT_OPEN);
    }

    public void OnEvent(string key, string value)
    {
        switch (key)
        {
            case "SET" or "REMOVE" when mPicker.OrNull() is { } picker:
                // The place comes from the data that Choose gave the picker. "REMOVE" writes 0
                // there.
                SetSupportUnitData(picker.GetData(UnitListWindow.DATA_ELEMENT, 0), key == "SET" ? GlobalVars.SelectedUnitUniqueID : DEFAULT_UNITDATA);
                picker.OnActivate(UnitListWindow.INPUT_WINDOW_CLOSE);
                break;
            case "REMOVEALL": Clear(); break;
            case "SYNC_SUPPORT_IDS": m_UnitDefaultUniequeIDs = [.. m_UnitUniequeIDs]; break;
        }
    }

    /// <summary>The main place is never empty.</summary>
    public void Clear()
    {
        m_UnitUniequeIDs.AsSpan(1).Clear();
        m_UnitElementList.OrNull()?.Refresh(m_UnitUniequeIDs);
    }

    /// <summary>Takes what the server has.</summary>
    public void SetSupportUnitData(long[] ids)
    {
        SetSupportUnitData(Array.ConvertAll(ids, id => Player.FindUnitDataByUniqueID(id)));
        // Copied after the lookup, so an id for which no unit is found is 0 in both arrays and
        // doesn't count as a change.
        m_UnitDefaultUniequeIDs = [.. m_UnitUniequeIDs];
    }

    public void SetSupportUnitData(UnitData?[]? units)
    {
        if (units is null)
        {
            Clear();
            return;
        }
        // Always yields one id for each place: a short array is filled up with 0 and a long one is
        // cut.
        m_UnitUniequeIDs = [.. Enumerable.Range(0, SupportData.Slots).Select(i => units.ElementAtOrDefault(i)?.UniqueID ?? DEFAULT_UNITDATA)];
        m_UnitElementList.OrNull()?.Refresh(units);
    }

    public void SetSupportUnitData(int element, long id)
    {
        if (element is < 0 or >= SupportData.Slots) return;
        m_UnitUniequeIDs[element] = id;
        m_UnitElementList.OrNull()?.Refresh(element, Player.FindUnitDataByUniqueID(id));
    }

    /// <summary>
    /// Empty places stay in the array as null, so that the index still matches the element.
    /// </summary>
    public OwnSupportData?[] GetSupportUnitData() => [.. m_UnitUniequeIDs.Select(static (id, i) => id == DEFAULT_UNITDATA ? null : new OwnSupportData(id, (EElement)i))];

    protected override void Awake() => DataSource.Bind(GameObject, PlayerPartyTypes.Support);

    /// <summary>
    /// There is something to clear only if a place besides the main one is filled: ids 7, 0, 0
    /// disable the button, 7, 0, 9 enable it.
    /// </summary>
    protected override void Update() => GameUtility.SetButtonIntaractable(ClearButton, m_UnitUniequeIDs.AsSpan(1).ContainsAnyExcept(DEFAULT_UNITDATA));

    protected override void OnDestroy()
    {
        // The window made the picker itself, so it also has to remove it.
        GameUtility.DestroyGameObject(mPicker.OrNull()?.GameObject);
        GlobalVars.OverWritePartyType.Set(eOverWritePartyType.None);
    }

    public sealed record OwnSupportData(long m_UniqueID, EElement m_Element);
}
