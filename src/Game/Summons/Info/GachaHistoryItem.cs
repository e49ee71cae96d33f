/*
 * Builds one row of the history, once, in Start. It reads the GachaHistoryItemData bound to it, so
 * the binding has to be there before Start runs. Each result becomes a copy of the template for
 * its kind, placed under ListParent, and the footer is written last.
 */
using System.Globalization;

namespace VIDA;

/// <summary>A row of the history: its results, and which summon brought them when.</summary>
public class GachaHistoryItem : Component
{
    public GameObject? UnitIconObj, ItemIconObj, ArtifactIconObj, ConceptCardIconObj;
    public GameObject? TitleText;
    public Transform? ListParent;

    protected override void Start()
    {
        var templates = new GachaDropIcons(UnitIconObj, ItemIconObj, ArtifactIconObj, ConceptCardIconObj);
        // Hidden before the checks below, so a row that gives up shows no bare templates.
        templates.Hide();
        var row = DataSource.FindDataOfClass<GachaHistoryItemData>(GameObject, null);
        if (!ListParent || row is null)
        {
            DebugUtility.LogError(ListParent ? "履歴が存在しません" : "ListParentが設定されていません");
            return;
        }
        foreach (var entry in row.historys)
        {
            if (templates.Of(entry.type) is not { } template) continue;
            var icon = Objects.Copy(template, ListParent);
            DataSource.Bind(icon, entry);
            GachaDropIcons.Bind(icon, entry.Drop);
            // The copy comes from a hidden template and has to be switched on.
            icon.SetActive(true);
        }
        string when = Written.Moment(row.GetDropAt());
        GameUtility.SetText(TitleText, LocalizedText.Get("sys.TEXT_GACHA_HISTORY_FOOTER", when, row.gachaTitle));
        GameParameter.UpdateAll(GameObject);
    }
}
