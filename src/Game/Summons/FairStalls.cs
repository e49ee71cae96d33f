namespace VIDA;

/// <summary>Lights the stall at which something can be done: today's free game comes first, then the barrel, while there are tokens for it.</summary>
[Pin(PIN_IN_CARDS, "Cards", PinTypes.Input), Pin(PIN_IN_DIP, "Dip", PinTypes.Input)]
public class FairStalls : Screen
{
    public const int PIN_IN_CARDS = 1, PIN_IN_DIP = 2;

    public VIDA_Button Dip, Cards;
    public GameObject TodaysGame;

    public override void Activated(int pinID)
    {
        bool isOpen = pinID == PIN_IN_CARDS;
        TodaysGame.SetActive(isOpen);
        OtherLook.Wear(Cards, isOpen);
        OtherLook.Wear(Dip, !isOpen && BoxGachaManager.CurrentBoxGachaStatus is { IsBoxEmpty: false } box && !box.IsCostShort(false));
    }
}
