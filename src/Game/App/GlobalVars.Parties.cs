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
    public static int SelectedTowerMultiPartyIndex;
    public static List<PartyEditData> OrdealParties = [];
    public static bool IsUnitRentalUnit;
    public static UnitData? UnitDataForUnitList;
}
