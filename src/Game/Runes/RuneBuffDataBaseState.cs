/*
 * Restores a rune's base value from server data and turns it into stats, with the bonus for its
 * enhancements. Deserialize needs the master data to be loaded.
 */
namespace VIDA;

/// <summary>The value that every rune has; enhancements raise it.</summary>
public partial class RuneBuffDataBaseState : RuneBuffData
{
    public RuneLotteryBaseState? base_lot;

    protected override RuneLotteryState? Lottery => base_lot;

    public bool Deserialize(Json_RuneBuffData? json)
    {
        if (json == null)
        {
            DebugUtility.LogError("RuneBuffDataBaseState にnullが指定されました、基本パラメータがないものは無い仕様のはず");
            return false;
        }
        if (MasterParam.Current is not { } master)
        {
            DebugUtility.LogError("GameManager.Instance.MasterParam が読み込まれる前に、RuneDataのデシリアライズが動いています");
            return false;
        }
        if (master.GetRuneLotteryBaseState(json.iname) is not { } lottery)
        {
            DebugUtility.LogError($"RuneLotteryBaseState に該当しない値{json.iname}が返却されました");
            return false;
        }
        // Fields are written only after all checks, so a failure leaves the object as it was.
        base_lot = lottery;
        val = (short)json.val;
        slot = (short)json.slot;
        return true;
    }

    /// <param name="enhance">Enhancements done.</param>
    public void CreateBaseStatus(int enhance, EElement element, ref BaseStatus? add, ref BaseStatus? scale, bool isDrawBaseStatus)
    {
        // The entries are totals, not steps: with val 100 and bonuses 5 and 12, two enhancements
        // give 112. A count beyond the list adds nothing.
        var bonus = enhance > 0 ? base_lot?.enh_param?.ElementAtOrDefault(enhance - 1) ?? 0 : 0;
        AddValue((short)(val + bonus), element, ref add, ref scale, isDrawBaseStatus);
    }

    /// <summary>
    /// A count of 0 leaves the bonus out.
    /// </summary>
    public void CreateOnlyBaseStatus(EElement element, ref BaseStatus? add, ref BaseStatus? scale, bool isDrawBaseStatus) =>
        CreateBaseStatus(0, element, ref add, ref scale, isDrawBaseStatus);
}
