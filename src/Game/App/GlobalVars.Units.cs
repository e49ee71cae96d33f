namespace VIDA;

public static partial class GlobalVars
{
    /// <summary>The kind of battle whose loadouts the screens show.</summary>
    [ResetOnLogin]
    public static GlobalVar<eOverWritePartyType> OverWritePartyType = new();

    public static GlobalVar<long> SelectedLSChangeUnitUniqueID = new();

    /// <summary>Equipment that came back from a unit.</summary>
    public static List<ItemData>? ReturnItems;

    /// <summary>What is shown concerns battles against players.</summary>
    public static bool IsPVPScreen;

    /// <summary>The unit that the player chose with a ticket.</summary>
    public static SelectUnitTicketData? SelectUnitTicketDataValue;

    public partial class SelectUnitTicketData
    {
        public string SelectUnitId;
        public int ConvertPieceNum;
    }
    public static Dictionary<long, int> AbilitiesRankUp = [];
    public static Dictionary<string, int> UsedUnitExpItems = [];
    public static string[]? ConditionJobs;
}
