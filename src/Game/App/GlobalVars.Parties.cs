namespace VIDA;

// Parties and support units.
public static partial class GlobalVars
{
    [ResetOnLogin] public static GlobalVar<int> SelectedPartyIndex = new();
    public static int SelectedTeamIndex;
    public static GlobalVar<long> SelectedSupportUnitUniqueID = new();
    public static string? TeamName;
    public static bool PartyUploadFinished;
    public static RecommendTeamSetting RecommendTeamSettingValue;

    /// <summary>The place for which the party's screen shall choose at once; none where it shows all.</summary>
    public static int SelectedTowerMultiPartyIndex = -1;
    public static List<PartyEditData> OrdealParties = [];
    public static bool IsUnitRentalUnit;
    public static UnitData? UnitDataForUnitList;
}
