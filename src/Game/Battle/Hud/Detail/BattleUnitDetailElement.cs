/*
 * Shows an element's icon, picked by its enum number, beside the grade that the panel worked out,
 * which is hidden for NONE.
 */
namespace VIDA;

/// <summary>How well a unit withstands an element.</summary>
public class BattleUnitDetailElement : Component
{
    public ImageArray? ImageElement;
    public ImageArray? ImageFluct;

    public void SetElement(EElement element, BattleUnitDetail.eBudFluct fluct)
    {
        BattleUnitDetail.SetImage(ImageElement, (int)element);
        BattleUnitDetail.SetFluct(ImageFluct, fluct);
    }
}
