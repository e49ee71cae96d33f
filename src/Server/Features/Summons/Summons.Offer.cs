using Server.Calls;
using Server.Http;
using Server.Players;
using static VIDA.Network;
using Lot = VIDA.JSON_SummonTables.Lot;

namespace Server.Features;

internal static partial class Summons
{
    private const int Day = 86400;

    /// <summary>Days are counted in the game's zone, moments are not.</summary>
    private static long StartOf(long day) => day * Day - TimeManager.UTC2LOCAL;

    /// <summary>So many times as likely as they would be otherwise.</summary>
    private const int FeaturedBoost = 4;

    private static readonly Lazy<JSON_SummonTables> Table = new(static () => Tables.ReadText<JSON_SummonTables>(JSON_SummonTables.Path) ?? new());

    private static IEnumerable<Offer> Offers(Call call) => Table.Value.offers.GroupBy(static row => row.gacha.iname).Select(steps => new Offer(call, [.. steps]));

    private static Offer Named(Call call, string iname) => Call.Need(Offers(call).FirstOrDefault(offer => offer.Name == iname), EErrCode.NoGacha);

    private static IEnumerable<Lot> PoolOf(JSON_SummonTables.Offer row) => Table.Value.lots.Where(lot => lot.pool == row.pool);

    /// <summary>The one table of chances: summons draw from it, and players are shown it.</summary>
    private static (Lot Lot, int Weight)[] ChancesOf(JSON_SummonTables.Offer row, string[] featured) =>
        [.. PoolOf(row).Select(lot => (lot, featured.Contains(lot.iname) ? lot.weight * FeaturedBoost : lot.weight))];

    /// <summary>A summon as it stands for one player at this moment.</summary>
    private sealed class Offer(Call call, JSON_SummonTables.Offer[] steps)
    {
        public string Name => steps[0].gacha.iname;

        /// <summary>The present step. After the last one, the first comes again.</summary>
        public JSON_SummonTables.Offer Row => steps[Count.Ever % steps.Length];

        public Json_GachaParam About => Row.gacha;

        public Json_GachaCost Cost => About.cost!;

        public PlayerState.SummonTerms Terms => call.Player.SummonGroups.Find(About.group) ?? new() { Group = About.group };

        public bool IsUsedUp => Row.limit > 0 && Taken >= Row.limit;

        /// <summary>Nothing changes from one summon to the next, so several can be done at once.</summary>
        public bool IsRepeatable => steps.Length == 1 && Row is { limit: 0, redraws: 0 };

        /// <summary>Why it is better than to pay gems for its like. What bought gems pay for waits until its tab has nothing free.</summary>
        public SummonAdvice Advice => Row.opening || IsUsedUp ? SummonAdvice.None
            : IsFreeToday ? SummonAdvice.Free
            : HasTicket ? SummonAdvice.Tickets
            : HasItem && TakesPennies ? SummonAdvice.Promise
            : Row.limit == 1 && Cost.coin >= 0 && call.Gems >= Price(Cost.coin) ? SummonAdvice.Price
            : Cost.coin_p >= 0 && call.Player.Data.Now.coin?.paid >= Price(Cost.coin_p) && !IsTabFree ? SummonAdvice.Bought
            : IsPennySource && PennySource(call)?.Name == Name ? SummonAdvice.Pennies
            : LeadsToNewcomer ? SummonAdvice.Steps
            : BringsMissingCards ? SummonAdvice.Cards
            : SummonAdvice.None;

        private bool IsTabFree => Offers(call).Any(other => other.About.group == About.group && other.IsFreeToday);

        /// <summary>A later step is sure to bring somebody whom the crew lacks, and the gems last until then.</summary>
        private bool LeadsToNewcomer
        {
            get
            {
                if (steps.Length == 1) return false;
                var left = steps[(Count.Ever % steps.Length)..];
                int sure = Array.FindIndex(left, step => step.sure > 0 && PoolOf(step).Where(lot => lot.rare >= step.sure).All(lot => lot.type == "unit" && !call.Player.Owns(lot.iname)));
                return sure >= 0 && left.Take(sure + 1).Sum(step => Price(step.gacha.cost!.coin)) <= call.Gems;
            }
        }

        /// <summary>
        /// The crew has fewer cards than the story's party has members, and the player can pay for more. One firing is enough for all, and two if some of what came was
        /// taken apart; whoever parts with more than that wants none. What lies in the bag pays before gems do, and gems go where the player chooses what comes most.
        /// </summary>
        private bool BringsMissingCards
        {
            get
            {
                if (!BringsCards || !Rivals.HasUnlocked(call.Player, UnlockTargets.ConceptCard)) return false;
                if (call.Player.Cards.Count >= Rivals.PartyOf(call.Player, PlayerPartyTypes.Normal).Length) return false;
                Offer[] alike = [.. Offers(call).Where(static offer => offer.BringsCards)];
                return alike.Sum(static offer => offer.Count.Ever) < 2 && alike.MaxBy(static offer => (offer.HasItem, offer.About.pickup_select_type != 0))?.Name == Name
                    && (HasItem || Cost.coin >= 0 && call.Gems >= Price(Cost.coin));
            }
        }

        private bool BringsCards => Pool.All(static lot => lot.type == "concept_card");

        public bool TakesPennies => Cost.item?.iname == GachaWindow.SummonCoinItem;

        /// <summary>Each of its tiles brings a penny at once, and the player can pay it.</summary>
        public bool IsPennySource => steps.Length == 1 && Row is { opening: false, redraws: 0 } && !IsUsedUp && Pool.All(static lot => lot.type == "unit")
            && (Cost.coin >= 0 || Cost.coin_p >= 0 && call.Player.Data.Now.coin?.paid >= Price(Cost.coin_p));

        public float GemsForOne => IsFreeToday ? 0 : (float)Price(Math.Max(Cost.coin, Cost.coin_p)) / About.num;

        public bool HasTicket => Cost.ticket is { } ticket && call.Player.Items.Find(ticket.iname)?.num >= ticket.num;

        public bool HasItem => Cost.item is { } item && call.Player.Items.Find(item.iname)?.num >= item.num;

        public bool IsFreeToday => About.isDailyFree == 1 && TakenToday == 0;

        public string[] Featured => About.pickup_select_type != 0 ? Chosen : Row.featured;

        /// <summary>Where a summon runs in rounds, a choice holds for one.</summary>
        public string[] Chosen => Terms.Round == EndsAt ? Terms.Featured : [];

        /// <summary>The rarest of the pool can be chosen.</summary>
        public IEnumerable<Lot> Choices => Pool.GroupBy(static lot => lot.rare).MaxBy(static same => same.Key) ?? Enumerable.Empty<Lot>();

        /// <summary>
        /// So many newcomers among the rarest are worth keeping, if the player may draw again. The featured are likely to come, so it takes two while
        /// two of them are missing; with the others, nobody should count on more than one.
        /// </summary>
        public int Enough
        {
            get
            {
                string[] missing = [.. Choices.Select(static lot => lot.iname).Where(iname => !call.Player.Owns(iname))];
                return Math.Min(missing.Length, Math.Clamp(missing.Count(Featured.Contains), 1, 2));
            }
        }

        public long EndsAt => Row.days > 0 ? StartOf((call.Today / Row.days + 1) * Row.days) : 0;

        private PlayerState.SummonCount Count => call.Player.SummonCounts.Find(Name) ?? new() { Summon = Name };

        private int TakenToday => Count.Day == call.Today ? Count.OnDay : 0;

        private int Taken => Row.daily ? TakenToday : Count.Ever;

        private IEnumerable<Lot> Pool => PoolOf(Row);

        public (Lot Lot, int Weight)[] Chances() => ChancesOf(Row, Featured);

        /// <summary>Where a rarity is promised and none came, the last result is drawn anew among those that have it.</summary>
        /// <param name="besides">Stay away this time, as long as others are left.</param>
        public Lot[] Draw(params Lot[] besides)
        {
            var chances = Chances();
            var others = Array.FindAll(chances, chance => besides.All(lot => lot.iname != chance.Lot.iname));
            if (others.Any(chance => chance.Lot.rare >= Row.sure)) chances = others;
            Lot[] lots = [.. Enumerable.Range(0, About.num).Select(_ => Call.Draw(chances, static chance => chance.Weight).Lot)];
            if (lots.All(lot => lot.rare < Row.sure)) lots[^1] = Call.Draw(Array.FindAll(chances, chance => chance.Lot.rare >= Row.sure), static chance => chance.Weight).Lot;
            return lots;
        }

        /// <summary>A price after the discount that the player has applied, in whole coins.</summary>
        public int Price(float listed) => listed < 0 ? -1 : (int)listed * (100 - (Tables.World.Find<JSON_ItemParam>(Terms.Discount)?.val ?? 0)) / 100;

        public void CountOne()
        {
            var count = Count;
            (count.OnDay, count.Day) = (TakenToday + 1, call.Today);
            count.Ever++;
            call.Player.SummonCounts.Add(count);
        }

        public void Arrange(Action<PlayerState.SummonTerms> change) => change(call.Player.SummonGroups.Add(Terms));

        public Json_GachaParam Tell()
        {
            var told = RecordText.Read<Json_GachaParam>(RecordText.Write(About));
            var pending = call.Player.Kiln.Now.Pending;
            (told.endat, told.disabled, told.isDailyFree) = (EndsAt, IsUsedUp ? 1 : 0, IsFreeToday ? 1 : 0);
            (told.advice, told.newcomers) = ((int)Advice, Pool.Count(lot => lot.type == "unit" && !call.Player.Owns(lot.iname)));
            told.pickup_selected = [.. Choices.Where(lot => Chosen.Contains(lot.iname))
                .Select(static lot => new Json_GachaSelectedPickup { itype = lot.type, iname = lot.iname, num = lot.num })];
            told.ext_param = new Json_GachaExtParam
            {
                step = steps.Length > 1 ? new() { index = Count.Ever % steps.Length, num = steps.Length } : null,
                limit_cnt = Row.limit > 0 ? new() { rest = Row.limit - Taken, num = Row.limit } : null,
                redraw = Row.redraws > 0 ? new() { rest = pending?.Summon == Name ? pending.Redraws : Row.redraws, num = Row.redraws } : null,
                next_reset_time = Row.daily ? StartOf(call.Today + 1) : 0,
            };
            if (Row.daily) told.ext_type = ["daily_reset"];
            if (Terms.Discount != "")
                told.cost_discount = new() { gold = Price(Cost.gold), coin = Price(Cost.coin), coin_p = Price(Cost.coin_p), discount_item = Terms.Discount };
            return told;
        }
    }
}
