namespace VIDA;

/// <summary>Asks a beaten host whether everybody shall go on, with its price and what the player has.</summary>
public class ContinueOffer : Component
{
    public Label? Message, CoinNum;

    protected override void OnEnable() => ContinueWindow.Tell(Message, CoinNum);
}
