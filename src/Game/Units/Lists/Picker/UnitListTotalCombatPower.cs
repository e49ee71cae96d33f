/*
 * Adds up the combat power of the units in the current list and writes the sum, under a title that
 * depends on the open tab, into two labels. Initialize has to supply the labels and SetRoot the
 * list before OnActivate can show anything. An activation reads the list anew, hides the window
 * when a total makes no sense, and answers -1 whatever the pin was.
 */
using Tab = VIDA.UnitListRootWindow.Tab;

namespace VIDA;

/// <summary>Says below the list how strong the units on show are together.</summary>
public class UnitListTotalCombatPower : FlowWindowBase
{
    private UnitListWindow? m_Root;
    private SerializeParam m_Param;

    public override string name => "UnitListTotalCombatPower";

    public override void Initialize(SerializeParamBase param)
    {
        base.Initialize(param);
        m_Param = (SerializeParam)param;
    }

    public void SetRoot(UnitListWindow root) => m_Root = root;

    /// <summary>The list has already done what it was asked for.</summary>
    public override int OnActivate(int pinId)
    {
        if (m_Root.OrNull()?.rootWindow is not { } list) return -1;
        // Whoever looks for shards to exchange chooses no fighters.
        bool isShown = list.GetContentType() == UnitListRootWindow.ContentType.UNIT && list.GetEditType() != UnitListWindow.EditType.PIECE_EXCHANGE;
        m_Window!.SetActive(isShown);
        if (!isShown) return -1;
        // The switch binds tighter than the plus, so only the tab is mapped: ALL ends the key in
        // TOTAL_POWER, LIGHT in TOTAL_SHINE.
        m_Param.totalCombatPowerTitle.Text = LocalizedText.Get("sys.COMBAT_POWER_RANKING_TOTAL_" + list.GetCurrentTab() switch
        {
            Tab.ALL => "POWER",
            Tab.LIGHT => "SHINE",
            var tab => tab.ToString(),
        });
        m_Param.totalCombatPowerText.Text = Written.Number(CalcCurrentUnitTotalCombatPower(list));
        return -1;
    }

    /// <summary>
    /// Summed as long, so that many units can't overflow an int. Entries without a unit add 0.
    /// </summary>
    private static long CalcCurrentUnitTotalCombatPower(UnitListRootWindow list) =>
        list.GetListData(UnitListRootWindow.UNITLIST_KEY)?.calcData.Sum(static entry => (long)(entry.unit?.CalcTotalParameter() ?? 0)) ?? 0;

    [Serializable]
    public class SerializeParam : SerializeParamBase
    {
        public Label totalCombatPowerTitle, totalCombatPowerText;

        public override Type type => typeof(UnitListTotalCombatPower);
    }
}
