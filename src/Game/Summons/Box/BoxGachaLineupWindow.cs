/*
 * Makes a tab for each box, and the tab that is turned on lists its box with full counts in the
 * one list they share. DeserializeAllLineup has to bring the boxes before the InTabs pin fires.
 * With no boxes the tabs are left alone, but Shown fires all the same.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>What every box of a lottery holds, with a tab for each.</summary>
[NodeType("UI/BoxGachaLineupWindow", DefaultNodeColor), Pin(InTabs, "初期化", PinTypes.Input), Pin(Shown, "ラインナップ更新終了", PinTypes.Output)]
public class BoxGachaLineupWindow : FlowNodePersistent
{
    public const int InTabs = 1, Shown = 101;

    public BoxGachaLineupListWindow List;
    public Toggle TemplateTabToggle;

    private JSON_BoxGachaSteps[] m_Steps = [];

    public void DeserializeAllLineup(ReqBoxLineup.Response answer) => m_Steps = answer.steps;

    public override void OnActivate(int pinID)
    {
        // Turning on the first tab is what fills the list, through the listener that Inialize
        // added.
        if (pinID == InTabs && m_Steps.Length > 0) TemplateTabToggle.Repeat(m_Steps, Inialize)[0].IsOn = true;
        ActivateOutputLinks(Shown);
    }

    private void Inialize(Toggle tab, JSON_BoxGachaSteps box)
    {
        // The last box has a wording of its own, which a sole box gets too.
        string name = Words(box == m_Steps[^1] ? "sys.GENESIS_GACHA_LINEUP_TAB_COUNT2" : "sys.GENESIS_GACHA_LINEUP_TAB_COUNT", box.step);
        foreach (var label in tab.AllInChildren<Label>(inactive: true)) Put(label, name);
        tab.Changed.Add(isOn =>
        {
            if (isOn) List.DeserializeLineupList(box, is_lineup: true);
        });
    }
}
