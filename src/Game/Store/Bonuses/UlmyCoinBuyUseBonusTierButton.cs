/*
 * Draws one tier on the ring purely from the values it is given, so the window has to call it
 * again after each change.
 */
namespace VIDA;

public class UlmyCoinBuyUseBonusTierButton : Component
{
    public Button? Button;
    public GameObject? ClaimEffect, GetStamp, Chosen;
    public Label? TierText, SpendAmount;

    public void SetOverallButton(int index, int threshold, bool selected, bool achieved, bool receivable)
    {
        GameUtility.SetText(TierText, UlmyCoinBuyUseBonusWindow.ToRoman(index + 1));
        GameUtility.SetText(SpendAmount, threshold);
        GameUtility.SetGameObjectActive(Chosen, selected);
        GameUtility.SetGameObjectActive(ClaimEffect, receivable);
        // Stamp and claim effect exclude each other: the stamp means reached and already
        // collected.
        GameUtility.SetGameObjectActive(GetStamp, achieved && !receivable);
    }
}
