namespace VIDA;

/// <summary>What the cards that were taken apart at once have brought.</summary>
[Pin(PIN_IN_SETUP, "Setup", PinTypes.Input, PIN_IN_SETUP)]
public class GachaDisassemblyWindow : Screen
{
    public const int PIN_IN_SETUP = 1;

    public Label? CoinText, ZennyText;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_SETUP || GachaResultData.gacha_disassembly_data is not { } gained) return;
        GameUtility.SetText(CoinText, gained.items.FirstOrDefault()?.Num ?? 0);
        GameUtility.SetText(ZennyText, gained.gold);
    }
}
