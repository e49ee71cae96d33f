/*
 * Pairs a number of members with the energy that a guild of that size can hold. These records only
 * carry the rows of the table; finding the row that fits a guild is left to the caller.
 */
namespace VIDA;

/// <summary>How much training energy a guild of this size can hold.</summary>
public partial class GuildTrainingEnergyLimit
{
    private int mMemberNum;
    private int mEnergyTankLimit;

    public int MemberNum => mMemberNum;
    public int EnergyTankLimit => mEnergyTankLimit;

    public bool Deserialize(JSON_GuildTrainingEnergyLimit? json)
    {
        if (json == null) return false;
        mMemberNum = json.mem_num;
        mEnergyTankLimit = json.eng_tank_limit;
        return true;
    }

    public static void Deserialize(ref List<GuildTrainingEnergyLimit>? ref_params, JSON_GuildTrainingEnergyLimit[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}
