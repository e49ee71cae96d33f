using Jx;
using Server;
using VIDA;
using Vrn.App;
using static VIDA.Network;

namespace Tessaril;

/// <summary>
/// Plays somebody's first days, two sittings of an hour each, through the real server and the real rules, and tells what was won when, and
/// what ended a sitting. The machine fights for both sides; a turn counts as long as it takes by hand. All but "proud" borrow a unit where the party
/// window suggests it. "lazy" and "proud" keep the first crew and never grow it; "sensible" opens the post, spends free buttons and gems, claims
/// missions, reads letters, raises jobs and stars, but never eats or equips gear; "trusting" does the same, but raises Renn first, and reads no more
/// letters once the party window calls the crew ready for the story's next quest.
/// </summary>
internal sealed partial class Newcomer : IDisposable
{
    private const double SecondsATurn = 4.5, MinutesAround = 1, Sitting = 60, Night = 15;
    private const int Front = 4, Reserves = 2, TooStrong = 3, GivesUpAfter = 2, HeroAhead = 4;

    private const string Healer = "UN_V2_PELL", Hero = "UN_V2_RENN";

    private static readonly string[] Letters = ["IT_POSTCARD", "IT_LETTER", "IT_MEMOIR"];

    private readonly PassingSave save;
    private readonly Calendar calendar = new();
    private readonly Visitor visitor;
    private readonly LocalServer server;
    private readonly bool sensible, trusting, proud;
    private readonly Dictionary<string, int> tries = [], won = [];
    private readonly HashSet<string> claimed = [], closed = [];
    private readonly Dictionary<string, FirstTry> firstTries = [];
    private Json_PlayerDataAll now = new();
    private double minutes;
    private int day = 1, spent;

    private Newcomer(string way, string? kept)
    {
        (sensible, trusting, proud) = (way is "sensible" or "trusting", way == "trusting", way == "proud");
        save = new(kept);
        TimeManager.Device = calendar;
        visitor = new Visitor { Patience = 3000 };
        server = LocalServer.Start(new ServerOptions { SkipsOpening = true }); // whoever goes on playing has met the kiln long ago
        server.Connect();
        SamplePlayer.SignIn(visitor);
    }

    private static GameManager Hub => GameManager.Instance;
    private static IEnumerable<QuestParam> Story => Hub.Quests.Where(static quest => quest is { type: QuestTypes.Story, map.Count: > 0 });

    private Json_Unit[] Crew => [.. now.parties.Single(static party => party.ptype == "norm").units.Where(static id => id != 0).Select(id => now.units.Single(unit => unit.iid == id))];

    /// <param name="way">"lazy", "proud", "sensible" or "trusting".</param>
    /// <param name="kept">Where the save stays, so that somebody can go on playing it. Without it, nothing is left.</param>
    public static int Play(string way, int days, string? kept)
    {
        using var newcomer = new Newcomer(way, kept);
        newcomer.Live(days);
        return 0;
    }

    public void Dispose()
    {
        server.Dispose();
        save.Dispose();
    }

    private void Live(int days)
    {
        Console.WriteLine("| Day | Minutes | Quest | Level | Ready | Friend | Tries | Player | Stamina | Gold | Gems | Crew |\n|---|---|---|---|---|---|---|---|---|---|---|---|");
        for (; day <= days; day++)
        {
            closed.Clear();
            for (int sitting = 1; sitting <= 2; sitting++)
            {
                (double begun, int known, spent) = (minutes, won.Count, 0);
                string end = Sit(begun + Sitting);
                end += $", {won.Count - known} new quests won, a full bar lasts {now.player.stamina.max * (minutes - begun) / Math.Max(spent, 1):0} minutes";
                Console.WriteLine($"| {day} | {minutes:0} | Sitting {sitting} ends after {minutes - begun:0} minutes: {end} | | | | | {now.player.lv} | {now.player.stamina.pt} | {now.player.gold} | {Gems} | {Told(Crew)} |");
                calendar.Ahead += TimeSpan.FromHours(sitting == 1 ? 24 - Night : Night);
            }
        }
        Console.WriteLine($"\n{tries.Values.Sum()} battles, {won.Values.Sum()} won. First tries lost: {Lost(firstTries.Values)}, and {Lost(firstTries.Values.Where(static one => one.Ready))} when ready. {now.units.Length} units, {claimed.Count} missions. Gems: {Gems - bought + fired} earned, {bought} bought, {fired} fired. Bought: {string.Join(", ", basket)}.");
        foreach (var (quest, count) in tries.Where(quest => quest.Value > won.GetValueOrDefault(quest.Key)).OrderByDescending(quest => quest.Value - won.GetValueOrDefault(quest.Key)))
            Console.WriteLine($"{quest}: lost {count - won.GetValueOrDefault(quest)} of {count}");
    }

    private string Sit(double until)
    {
        int lost = 0;
        while (minutes < until)
        {
            Look();
            if (Next(lost) is not { } goal) return "nothing left to win";
            if (now.player.stamina.pt < goal.point) return "no stamina";
            bool known = won.ContainsKey(goal.iname);
            if (Fight(goal) is not { } victory) continue;
            lost = victory ? 0 : lost + 1;
            if (!victory && goal.type != QuestTypes.Story && tries[goal.iname] % GivesUpAfter == 0) closed.Add(goal.iname); // another day, perhaps
            if (sensible && tries.Count > 1) Grow(); // the second quest follows the first at once
            Look();
            if (victory && !known)
            {
                Console.WriteLine($"| {day} | {minutes:0} | {goal.iname} | {goal.lv} | {(firstTries[goal.iname].Ready ? "✓" : "")} | {firstTries[goal.iname].Friend} | {tries[goal.iname]} | {now.player.lv} | {now.player.stamina.pt} " +
                                  $"| {now.player.gold} | {Gems} | {Told(Crew)} |");
            }
        }
        return "time is up";
    }

    private static string Told(Json_Unit[] crew) => string.Join(", ", crew.Select(static unit => $"{unit.iname[6..]} {unit.lv}/{unit.jobs[0].rank}{new string('*', unit.rare + 1)}"));

    private QuestParam? NextInStory => Story.FirstOrDefault(quest => !won.ContainsKey(quest.iname));

    private bool IsReadyFor(QuestParam quest, SupportData? friend = null)
    {
        var front = new UnitData?[Front];
        foreach (var (i, unit) in Crew.Take(Front).Index()) (front[i] = new UnitData()).Deserialize(unit);
        return PartyUtility.IsReadyFor(quest, front, friend?.Unit);
    }

    private static string Lost(IEnumerable<FirstTry> tries) => $"{tries.Count(static one => !one.Won)} of {tries.Count()}";

    /// <summary>The story first. Who has lost twice trains on what can be won, and then tries again.</summary>
    private QuestParam? Next(int lost)
    {
        if (lost < GivesUpAfter && NextInStory is { } next) return next;
        var known = Story.Last(quest => won.ContainsKey(quest.iname));
        if (!sensible) return known;
        int strength = Crew.Take(Front).Sum(static unit => unit.lv) / Front + TooStrong;
        var side = Hub.Quests.Where(quest => quest is { type: QuestTypes.Free or QuestTypes.Event or QuestTypes.Character, map.Count: > 0 } && quest.lv <= strength &&
            !closed.Contains(quest.iname) && (quest.cond_quests ?? []).All(won.ContainsKey)).OrderBy(static quest => quest.lv).ToArray();
        return lost < GivesUpAfter && Array.Find(side, quest => !won.ContainsKey(quest.iname)) is { } fresh ? fresh : Array.FindLast(side, quest => won.ContainsKey(quest.iname)) ?? known;
    }

    /// <summary>Nothing when the quest isn't open today.</summary>
    private bool? Fight(QuestParam quest)
    {
        var friend = proud ? null : Borrow(quest);
        string answer = Ask(new ReqBtlComReq(quest.iname, friend?.FUID, friend, null!, false, 0, false, 0, 0, -1, 0, null, false));
        if (!IsGood(answer))
        {
            closed.Add(quest.iname);
            return null;
        }
        spent += quest.point;
        var battle = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json_Battle>>(answer).body;
        var start = BattleStart.For(quest, Crew, battle.btlinfo!.seed, BattleStart.MapsOf(quest, new PlayerSupplies())) with { Party = new(Front, Reserves) };
        start.Record.btlinfo!.help = battle.btlinfo.help;
        using var run = new BattleRun(start);
        bool victory = run.FightOut() == BattleCore.QuestResult.Win;
        minutes += MinutesAround + run.Turns * SecondsATurn / 60;
        tries[quest.iname] = tries.GetValueOrDefault(quest.iname) + 1;
        firstTries.TryAdd(quest.iname, new(IsReadyFor(quest, friend), victory, friend?.UnitLevel));
        var record = run.Battle.GetQuestRecord()!;
        int[]? stars = victory ? [.. Enumerable.Range(0, 3).Select(i => record.allBonusFlags >> i & 1)] : null;
        Ask(new ReqBtlComEnd(battle.btlid, 0, victory ? BtlResultTypes.Win : BtlResultTypes.Lose, victory ? record.drops : null, null, null, stars, stars, null, null, null!, BtlEndTypes.com));
        if (victory) won[quest.iname] = won.GetValueOrDefault(quest.iname) + 1;
        justLost = victory ? null : quest.iname;
        return victory;
    }

    private void Grow()
    {
        Claim();
        OpenPost();
        Shop();
        while (Stock("IT_KILN_TICKET") > 0 && Summon("TICKET_1", Math.Min(10, Stock("IT_KILN_TICKET")))) Look();
        foreach (string once in Bargains)
            if (closed.Add(once)) Fire(once); // until tomorrow
        while (Gems >= Spared && Fire("EVERYDAY_10")) { }
        Choose();
        foreach (string letter in Letters)
        {
            while (Stock(letter) > 0 && Reader() is { } reader)
            {
                if (!IsGood(Ask(new ReqUnitExpAdd(reader.iid, [new(letter, 1)], null!)))) break;
                Look();
            }
        }
        foreach (var unit in Crew)
        {
            if (unit.lv == Hub.MasterParam.GetRarityParam(unit.rare)!.UnitLvCap + unit.plus) Ask(new ReqUnitRare(unit.iid, null!));
            string job = Hub.MasterParam.GetUnitParam(unit.iname).jobsets![0];
            for (int rank = unit.jobs[0].rank; IsGood(Ask(new ReqJobRankupAll(unit.iid, job, false, rank, rank + 1, false, null!))); rank++) ;
            foreach (var ability in unit.jobs[0].abils ?? [])
                if (!IsGood(Ask(new ReqAbilityRankUp([new(ability.iid, 1)], null!)))) break;
        }
        Look();
        foreach (var job in Crew.Select(static unit => unit.jobs[0])) Teach(job);
        Look();
    }

    private Json_Unit? Reader()
    {
        if (trusting && NextInStory is { } next && IsReadyFor(next)) return null;
        return Crew.Where(static unit => unit.lv < Hub.MasterParam.GetRarityParam(unit.rare)!.UnitLvCap + unit.plus)
            .MinBy(unit => unit.lv - (trusting && unit.iname == Hero ? HeroAhead : 0));
    }

    // Each new ability takes the first free place of its kind.
    private void Teach(Json_Job job)
    {
        long[] slots = [.. job.select.abils];
        foreach (var ability in (job.abils ?? []).Where(ability => !slots.Contains(ability.iid)))
        {
            var kind = Hub.MasterParam.GetAbilityParam(ability.iname)!.slot;
            int free = Enumerable.Range(0, slots.Length).FirstOrDefault(i => slots[i] == 0 && JobData.ABILITY_SLOT_TYPES[i] == kind, -1);
            if (free >= 0) slots[free] = ability.iid;
        }
        if (!slots.SequenceEqual(job.select.abils)) Ask(new ReqJobAbility(job.iid, slots, null!));
    }

    // The strongest five, with Pell to mend them. She stands last of those in front, where the game's own "Fill" has whoever heals.
    private void Choose()
    {
        var best = now.units.OrderByDescending(static unit => unit.iname == Healer ? int.MaxValue : unit.lv + unit.rare * 4).Take(Front + 1).ToArray();
        Json_Unit[] placed = [.. best[1..Front], best[0], .. best[Front..]];
        Ask("party2", $"\"parties\":[{{\"units\":[{string.Join(',', placed.Select(static unit => unit.iid))},0],\"ptype\":\"norm\"}}]");
        Look();
    }

    private void Claim()
    {
        int today = int.Parse(TimeManager.ServerTime.ToString("yyMMdd", System.Globalization.CultureInfo.InvariantCulture));
        foreach (var mission in Hub.MasterParam.Trophies!.Where(static mission => mission.Objectives.Length == 1))
        {
            var goal = mission.Objectives[0];
            string key = mission.iname.StartsWith("MS_DAILY", StringComparison.Ordinal) ? mission.iname + today : mission.iname;
            if (claimed.Contains(key) || Reached(goal) < goal.ival) continue;
            string claim = $"\"trophyprogs\":[{{\"iname\":\"{mission.iname}\",\"pts\":[{goal.ival}],\"ymd\":{today},\"rewarded_at\":{today}}}]";
            if (IsGood(Ask("trophy/exec", claim))) claimed.Add(key);
        }
    }

    private int Reached(TrophyObjective goal) => goal.type switch
    {
        TrophyConditionTypes.winquest => string.IsNullOrEmpty(goal.sval_base) ? won.Values.Sum() : won.GetValueOrDefault(goal.sval_base),
        TrophyConditionTypes.playerlv => now.player.lv,
        TrophyConditionTypes.collectunits => now.units.Length,
        TrophyConditionTypes.logincount => day,
        TrophyConditionTypes.makeunitlevel => now.units.Where(unit => string.IsNullOrEmpty(goal.sval_base) || unit.iname == goal.sval_base).Max(static unit => (int?)unit.lv) ?? 0,
        TrophyConditionTypes.makejoblevel => now.units.Max(static unit => unit.jobs[0].rank),
        _ => 0,
    };

    private bool Summon(string name, int tickets) => IsGood(Ask(new ReqGachaExec(name, null!, 0, tickets, 0, 0, 0)));

    private int Stock(string item) => Array.Find(now.items, own => own.iname == item)?.num ?? 0;

    private void Look() => now = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json_PlayerDataAll>>(Ask("login")).body;

    private static bool IsGood(string answer) => answer.Contains("\"stat\":0,", StringComparison.Ordinal);

    private string Ask(string path, string parameters = "") => Ask(new SamplePlayer.Question(path, parameters));

    // A refusal that all screens treat alike gives no answer.
    private string Ask(WebAPI request)
    {
        string? answer = null;
        RequestResult = RequestResults.Success;
        request.callback = www => answer = www.text;
        RequestAPI(request);
        visitor.Until($"The server answers {request.name}", () => answer is not null || RequestResult != RequestResults.Success);
        RemoveAPI();
        ResetError();
        return answer ?? "";
    }

    /// <param name="Ready">The party window would have said so.</param>
    /// <param name="Friend">The level of whoever was borrowed.</param>
    private readonly record struct FirstTry(bool Ready, bool Won, int? Friend);
}
