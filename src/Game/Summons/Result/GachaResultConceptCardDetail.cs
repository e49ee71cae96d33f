/*
 * Fills the panel for a card result with its name and texts and offers the unit that came with it.
 * Refresh finds both in the data bound for the panel.
 */
namespace VIDA;

public class GachaResultConceptCardDetail : GachaResultDetail
{
    /// <summary>What the button for the unit that came with the card raises.</summary>
    public const string UnitEvent = "GACHARESULT_CARD_UNIT";

    public Label? NameText, ExprText, FlavorText;
    public Button? UnitButton;

    protected override void Refresh()
    {
        // Without a card it returns before base.Refresh, so OUT_REFRESHED doesn't fire.
        if (DataSource.FindDataOfClass<ConceptCardData>(GameObject, null)?.Param is not { } card)
        {
            DebugUtility.LogError("真理想札のデータがセットされていません");
            return;
        }
        GameUtility.SetText(NameText, card.name);
        GameUtility.SetText(ExprText, card.expr);
        GameUtility.SetText(FlavorText, card.flavor ?? "");
        var guest = DataSource.FindDataOfClass<GachaDropData>(GameObject, null)?.cardunit;
        GameUtility.SetGameObjectActive(UnitButton, guest is not null);
        // GachaResultThumbnailWindow reads select_unit when it handles the button.
        if (guest is not null) UnitButton.OrNull()?.Get<ButtonEvent>()?.GetEvent(UnitEvent)?.valueList.SetField("select_unit", guest.iname);
        base.Refresh();
    }
}
