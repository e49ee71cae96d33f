/*
 * Restores one evolution value from server data, looking its lottery up in the master data, and
 * turns it into stats.
 */
namespace VIDA;

/// <summary>A value that an evolution brought.</summary>
public partial class RuneBuffDataEvoState : RuneBuffData
{
    public RuneLotteryEvoState? evo_lot;

    protected override RuneLotteryState? Lottery => evo_lot;

    public bool Deserialize(Json_RuneBuffData? json)
    {
        // Fails without a log entry, while a missing base value is logged as an error.
        if (json == null) return false;
        if (MasterParam.Current is not { } master)
        {
            DebugUtility.LogError("GameManager.Instance.MasterParam が読み込まれる前に、RuneDataのデシリアライズが動いています");
            return false;
        }
        if (master.GetRuneLotteryEvoState(json.iname) is not { } lottery)
        {
            DebugUtility.LogError($"RuneLotteryEvoState に該当しない値{json.iname}が返却されました");
            return false;
        }
        // Reached only once the lottery is found, so a failure changes nothing.
        evo_lot = lottery;
        val = (short)json.val;
        slot = (short)json.slot;
        return true;
    }

    /// <summary>
    /// Adds val as it stands, with no bonus for enhancements.
    /// </summary>
    public void CreateBaseStatus(EElement element, ref BaseStatus? add, ref BaseStatus? scale, bool isDrawBaseStatus) =>
        AddValue(val, element, ref add, ref scale, isDrawBaseStatus);
}
