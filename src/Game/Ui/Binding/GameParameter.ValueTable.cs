using System.Reflection;

namespace VIDA;

public partial class GameParameter
{
    /// <summary>How each value is shown. Features add theirs in a method that takes the table.</summary>
    private sealed class ValueTable
    {
        private static readonly ValueTable All = new();
        private static readonly HashSet<ParameterTypes> Hidden = [..
            from field in typeof(ParameterTypes).GetFields(BindingFlags.Public | BindingFlags.Static)
            where field.IsDefined(typeof(AlwaysUpdate))
            select (ParameterTypes)field.GetRawConstantValue()!];

        private readonly Dictionary<ParameterTypes, Action<GameParameter>> shows = [];

        private ValueTable()
        {
            shows[ParameterTypes.None] = static p => p.BatchUpdate();
            AddProgram(this);
            AddPlayer(this);
            AddGuild(this);
            AddGuildRaid(this);
            AddGuildRaidSeason(this);
            AddRaid(this);
            AddGuildWar(this);
            AddEvents(this);
            AddMail(this);
            AddCards(this);
            AddLoginBonus(this);
            AddResults(this);
            AddMusic(this);
            AddBadges(this);
            AddOffers(this);
            AddQuests(this);
            AddUnits(this);
            AddFighters(this);
            AddWeather(this);
            AddJobs(this);
            AddOthers(this);
            AddRooms(this);
            AddRoomTerms(this);
            AddRankMatch(this);
            AddRankMatchPictures(this);
            AddRankings(this);
            AddItems(this);
            AddEquipment(this);
            AddPolishing(this);
            AddRecipes(this);
            AddArtifactFacts(this);
            AddOffersOfShops(this);
            AddPaidProducts(this);
            AddSales(this);
            AddEventCoins(this);
            AddMissions(this);
            AddObjectives(this);
            AddAbilityLooks(this);
            AddMatches(this);
            AddRoomUnits(this);
            AddGrowth(this);
            AddSeason(this);
        }

        public static Action<GameParameter>? Of(ParameterTypes type) => All.shows.GetValueOrDefault(type);

        public static bool RefreshesHidden(ParameterTypes type) => Hidden.Contains(type);

        public void Add(ParameterTypes type, Action<GameParameter> show) => shows.Add(type, show);

        /// <summary>A value of some data. Without data the widget shows its author's default, or does what is said here.</summary>
        public void Add<T>(ParameterTypes type, Func<GameParameter, T?> find, Action<GameParameter, T> show, Action<GameParameter>? without = null)
            where T : class => Add(type, p =>
        {
            if (find(p) is { } data) show(p, data);
            else if (without is null) p.ResetToDefault();
            else without(p);
        });

        /// <summary>A text; none puts back the author's.</summary>
        public void Text(ParameterTypes type, Func<GameParameter, string?> value) => Add(type, value, static (p, text) => p.SetTextValue(text));

        public void Number(ParameterTypes type, Func<GameParameter, long> value) => Add(type, p => p.SetTextValue(value(p)));

        /// <summary>A number that counts from one; less means that there is none yet, and puts back the author's text.</summary>
        public void Place(ParameterTypes type, Func<GameParameter, int> value) => Add(type, p =>
        {
            if (value(p) is >= 1 and var place) p.SetTextValue(place);
            else p.ResetToDefault();
        });

        public void Gauge(ParameterTypes type, Func<GameParameter, (int Value, int Max)> value) => Add(type, p =>
        {
            var (now, max) = value(p);
            p.SetGauge(now, max);
        });

        /// <summary>A text that changes while somebody looks.</summary>
        public void Clock(ParameterTypes type, Func<string> value, float interval = 1) => Add(type, p =>
        {
            p.SetTextValue(value());
            p.SetUpdateInterval(interval);
        });

        /// <summary>Shows the object while something holds.</summary>
        public void When(ParameterTypes type, Func<GameParameter, bool> holds) => Add(type, p => p.Show(holds(p)));

        /// <summary>The author chooses by the index whether the object shows while it holds (0), or while it doesn't.</summary>
        public void Flag(ParameterTypes type, Func<GameParameter, bool> holds) => When(type, p => holds(p) == (p.Index == 0));
    }
}
