/*
 * Keeps a list of units per kind of battle, built when first needed. LoadUnits fills only lists
 * that are null, so they stay as built until ClearUnits, or ReloadUnits, which clears and loads
 * again. Preset and temporary guild war parties share mGvGUnits, so going from one to the other
 * takes a clear in between.
 */
namespace VIDA;

/// <summary>The units of each kind of battle, for screens that look at them often.</summary>
public partial class UnitOverWriteCache
{
    private SpriteSheet? mLoadSheet;

    public List<UnitData>? mQuestUnits { get; set; }
    public List<UnitData>? mArenaUnits { get; set; }
    public List<UnitData>? mArenaDefUnits { get; set; }
    public List<UnitData>? mSupportUnits { get; set; }
    public List<UnitData>? mGvGUnits { get; set; }

    /// <summary>Fills the lists that the current kind of battle needs; without one, all.</summary>
    public void LoadUnits()
    {
        LoadSpriteSheet();
        var type = GlobalVars.OverWritePartyType;
        var all = type == eOverWritePartyType.None;
        // Filled only when no kind of battle is set; a specific kind leaves it as it is.
        if (all) mQuestUnits ??= GameManager.Instance.Player.Units;
        if (all || type == eOverWritePartyType.Arena) mArenaUnits ??= UnitOverWriteUtility.GetPartyUnits(eOverWritePartyType.Arena, false);
        if (all || type == eOverWritePartyType.ArenaDef)
            mArenaDefUnits ??= UnitOverWriteUtility.GetPartyUnits(eOverWritePartyType.ArenaDef, false);
        if (all || UnitOverWriteUtility.IsSupportPartyType(type)) mSupportUnits ??= UnitOverWriteUtility.GetSupportAllUnits(false);
        if (all || type == eOverWritePartyType.GvGPreset) mGvGUnits ??= UnitOverWriteUtility.GetPartyUnits(eOverWritePartyType.GvGPreset, false);
        if (type == eOverWritePartyType.GvGTemp) mGvGUnits ??= UnitOverWriteUtility.GetPartyUnits(type, false);
    }

    public void ClearUnits() => mQuestUnits = mArenaUnits = mArenaDefUnits = mSupportUnits = mGvGUnits = null;

    public void ClearCache() => ClearUnits();

    public void ReloadUnits()
    {
        ClearUnits();
        LoadUnits();
    }

    /// <summary>
    /// Clearing the units leaves the sheet in place. A failed load leaves null, so the next call
    /// tries again.
    /// </summary>
    public SpriteSheet? LoadSpriteSheet() => mLoadSheet = mLoadSheet.OrNull() ?? AssetManager.Load<SpriteSheet>("ItemIcon/small").OrNull();
}
