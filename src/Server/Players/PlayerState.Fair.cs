namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<Barrel> Barrels { get; } = new("_barrels", static barrel => barrel.Box);

    public Single<CardGame> Hand { get; } = new("_card_game");

    /// <summary>How far the player has got in a lottery of boxes.</summary>
    public sealed class Barrel
    {
        public string Box = "";
        public int Step = 1;

        /// <summary>The lines of the prizes that were drawn from the present box.</summary>
        public List<int> Drawn = [];
    }

    public sealed class CardGame
    {
        public long Day;
        public int Round;
        public bool IsOver;
        public ReqDrawCard.CardInfo[] Table = [];
        public ReqDrawCard.CardInfo.Card[] Won = [];
    }
}
