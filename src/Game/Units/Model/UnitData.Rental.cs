namespace VIDA;

// Units that a campaign lends to the player.
public partial class UnitData
{
    internal bool mIsRental;
    private int mRentalFavoritePoint;
    private string mRentalIname = "";
    private UnitRentalParam? mUnitRentalParam;

    public bool IsRental => mIsRental;
    public string RentalIname => mRentalIname;
    public UnitRentalParam? UnitRentalParam => mUnitRentalParam ??= UnitRentalParam.GetParam(mRentalIname);

    /// <summary>Set where a party names a unit that the player does not have.</summary>
    public bool IsNotFindUniqueID { get; set; }

    /// <summary>The points that the gauge shows. It waits at each quest until that is cleared.</summary>
    public int RentalFavoritePoint
    {
        get
        {
            if (!mIsRental || UnitRentalParam is not { } rental) return 0;
            var next = rental.UnitQuestInfo.Find(info => info.Quest != null && info.Quest.state != QuestStates.Cleared);
            return Math.Min(Math.Min(mRentalFavoritePoint, next?.Point ?? int.MaxValue), rental.PtMax);
        }
    }
}
