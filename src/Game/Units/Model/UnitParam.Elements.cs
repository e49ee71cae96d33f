/*
 * Works out the parts of a status that come from level and from element, writing into a BaseStatus
 * that the caller owns. CalcUnitLevelStatus sets values, while CalcUnitElementStatus adds to them,
 * so the level has to come first. Both read their constants from the loaded master data.
 */
namespace VIDA;

// What level and element give to a status.
public partial class UnitParam
{
    /// <summary>
    /// Indexed by the numeric value of EElement, as is ResistElements, so the entries must keep the
    /// order of that enum.
    /// </summary>
    public static readonly EElement[] WeakElements =
    [
        EElement.None, EElement.Water, EElement.Thunder, EElement.Fire, EElement.Wind, EElement.Dark, EElement.Shine,
    ];

    public static readonly EElement[] ResistElements =
    [
        EElement.None, EElement.Wind, EElement.Fire, EElement.Thunder, EElement.Water, EElement.None, EElement.None,
    ];

    public static EElement GetWeakElement(EElement type) => WeakElements[(int)type];

    public static EElement GetResistElement(EElement type) => ResistElements[(int)type];

    /// <summary>Writes the status that the level alone gives.</summary>
    public static void CalcUnitLevelStatus(UnitParam unit, int unitLv, BaseStatus status)
    {
        var master = GameManager.Instance.MasterParam;
        if (master.GetGrowParam(unit.grow) is { curve.Count: > 0 } growth)
        {
            growth.CalcLevelCurveStatus(unitLv, status, unit.ini_status, unit.max_status);
        }
        else
        {
            // Clearing first matters because enchant_resist may be null, and then nothing would
            // overwrite the old resistances.
            status.Clear();
            unit.ini_status.param.CopyTo(status.param);
            unit.ini_status.enchant_resist?.CopyTo(status.enchant_resist);
        }
        // Runs after both branches, so the fixed values replace whatever the curve or the copy put
        // in these slots.
        for (var type = EnchantTypes.ESA_Fire; type <= EnchantTypes.ESA_Dark; type++)
        {
            status.enchant_assist[type] = (short)master.FixParam.EsaAssist;
            status.enchant_resist[type] = (short)master.FixParam.EsaResist;
        }
        status.param.rec = (short)master.FixParam.IniValRec;
    }

    public static void CalcUnitElementStatus(EElement element, BaseStatus status)
    {
        var fix = GameManager.Instance.MasterParam.FixParam;
        // A second call on the same status would count the rates twice.
        status.element_resist[GetWeakElement(element)] += (short)fix.ElementResistDownRate;
        status.element_resist[GetResistElement(element)] += (short)fix.ElementResistUpRate;
    }
}
