/*
 * Trains a player's units for shards, paid for from a tank of energy. Reckon replays the time
 * since the last request, grants what the ended rounds brought and sets the ground's clock to now.
 * Requests therefore begin with Reckon, then change the live slots or fuel, and build the reply
 * from the Report last. Fuel is kept as energy times seconds, so that time can be charged by the
 * second in whole numbers.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Units that train in the guild's yard. Each round brings shards of the unit, and the next begins by itself while energy lasts.</summary>
internal static class GuildTraining
{
    /// <summary>
    /// One energy is worth Hour in fuel. Rates of campaigns are percentages of Whole.
    /// </summary>
    private const int Hour = 60 * 60, ShardsARound = 2, Whole = 100;

    private static JSON_MasterParam World => Tables.World.Master;
    private static int CostAnHour => World.Fix[0].one_hour_energy_cost;

    /// <summary>A round has ended, or the energy has.</summary>
    public static bool NeedsCare(Call call) => call.Player.Training.Now is { Slots.Count: > 0 } ground &&
        (ground.Slots.Exists(slot => slot.end_time <= call.Now) || ground.Fuel <= (call.Now - ground.At) * ground.Slots.Count * CostAnHour);

    [Answers("guild_training")]
    public static object Look(Call call) => Reckon(call).Answer();

    /// <summary>
    /// Reckon has already granted the shards, so there is nothing left to hand over: the reply
    /// tells of those from this request alone.
    /// </summary>
    [Answers("guild_training/reward")]
    public static object Collect(Call call) => Reckon(call).Answer();

    /// <summary>A unit that moves to another slot keeps its round; one that is called back loses it.</summary>
    [Answers("guild_training/set")]
    public static object Set(Call call)
    {
        // Comes first, so that rounds which ended before the change are still paid and the end
        // times count from now.
        var report = Reckon(call);
        var (slots, no, id) = (report.Ground.Slots, call.Number("no"), call.Number("unit_iid"));
        Call.Check(no >= 1 && no <= Guilds.EffectOf(report.Guild).training_limit, EErrCode.NOT_OPEN_SLOT);
        var (before, elsewhere) = (slots.Find(slot => slot.no == no), slots.Find(slot => slot.unit_iid == id));
        // Refuses a unit that already stands in this very slot. Unit 0, which empties a slot, is
        // never stored in one and so finds nothing elsewhere.
        Call.Check(elsewhere is null || elsewhere != before, EErrCode.CAN_NOT_UNIT_SAME);
        if (elsewhere is not null)
        {
            // The two trade places: if A moves from slot 1 to 3, B goes from 3 to 1. This has to
            // come before the next line, which overwrites A's old number.
            before?.no = elsewhere.no;
            elsewhere.no = (int)no;
        }
        else
        {
            // Removing null from an empty slot does nothing.
            slots.Remove(before!);
            if (id != 0)
            {
                var trainee = Call.Need(TraineeOf(call, id, call.Now), EErrCode.CAN_NOT_UNIT_SET);
                slots.Add(new() { no = (int)no, unit_iid = id, end_time = call.Now + RoundOf(trainee, call.Now) });
            }
        }
        var answer = report.Answer();
        return new ReqGuildTrainingSet.Response { training_slots = answer.training_slots, energy = answer.energy, rewards = answer.rewards, remove_units = answer.remove_units };
    }

    /// <summary>What doesn't fit into the tank is lost.</summary>
    [Answers("guild_training/energy/add")]
    public static object Refill(Call call)
    {
        var report = Reckon(call);
        var cost = Call.Need(call.Read<ReqGuildTrainingEnergyAdd.RequestParam>().cost, EErrCode.NOT_USE_COST);
        // A full tank is refused, but one with any room takes the whole payment.
        Call.Check(report.Ground.Fuel < report.Limit * (long)Hour, EErrCode.OVER_ENERGY);
        int price = World.Fix[0].one_energy_gold_cost;
        // Gold must buy whole energy: at a price of 50, 150 brings 3 and 120 is refused. A price
        // of 0 means that gold isn't accepted, and Math.Max below then avoids a division by zero.
        Call.Check(price > 0 ? cost.gold % price == 0 : cost.gold == 0, EErrCode.NOT_USE_COST);
        call.SpendGold(cost.gold, EErrCode.NOT_USE_COST);
        long energy = cost.gold / Math.Max(price, 1);
        foreach (var given in cost.items ?? [])
        {
            var food = Call.Need(Array.Find(World.GuildTrainingEnergyItem, food => food.item_iname == given?.iname), EErrCode.NOT_USE_COST);
            call.SpendItem(food.item_iname, given.num, EErrCode.NOT_USE_COST);
            energy += (long)food.add_eng_val * given.num;
        }
        Call.Check(energy > 0, EErrCode.NOT_USE_COST);
        // The inner limit keeps the multiplication small however much was given, the outer one is
        // the tank's. With 95 of 100 in it, 10 more make 100.
        report.Ground.Fuel = Math.Min(report.Ground.Fuel + Math.Min(energy, report.Limit) * Hour, report.Limit * (long)Hour);
        var answer = report.Answer();
        return new ReqGuildTrainingEnergyAdd.Response { training_slots = answer.training_slots, energy = answer.energy, rewards = answer.rewards, remove_units = answer.remove_units };
    }

    /// <summary>Goes from the last visit to now, from one end of a round to the next. Without energy, all rounds wait.</summary>
    private static Report Reckon(Call call)
    {
        var (guild, ground) = (Guilds.Own(call), call.Player.Training.Change());
        // Takes the last row that the guild's size reaches, so the table must rise by mem_num and
        // start low enough for the smallest guild.
        var report = new Report(guild, ground, World.GuildTrainingEnergyLimit.Last(row => row.mem_num <= guild.Members.Count).eng_tank_limit);
        // The first visit starts with a full tank.
        if (ground.At == 0) (ground.At, ground.Fuel) = (call.Now, report.Limit * (long)Hour);
        while (ground.Slots.MinBy(static slot => slot.end_time) is { } next)
        {
            // Worked out anew on each pass, because a unit that was sent home no longer uses
            // energy.
            long rate = ground.Slots.Count * CostAnHour;
            // Stops at the end of the round, at now or when the fuel is gone, whichever is first.
            // At a rate of 20, fuel of 72000 lasts 3600 seconds. If two rounds end together, the
            // second pass has a span of 0.
            long span = Math.Clamp(Math.Min(next.end_time, call.Now) - ground.At, 0, ground.Fuel / rate);
            (ground.At, ground.Fuel) = (ground.At + span, ground.Fuel - span * rate);
            // The round's end wasn't reached, as now or an empty tank came first. No other slot
            // ends earlier, so the replay is over.
            if (ground.At < next.end_time) break;
            if (TraineeOf(call, next.unit_iid, ground.At) is { } trainee) EndRound(call, report, next, trainee);
            else SendHome(next);
        }
        int open = Guilds.EffectOf(guild).training_limit; // the player's last guild may have had more room
        // FindAll makes a list of its own, so SendHome can remove slots meanwhile. A unit whose
        // period has ended leaves in the middle of its round.
        foreach (var slot in ground.Slots.FindAll(slot => slot.no > open || TraineeOf(call, slot.unit_iid, call.Now) is null)) SendHome(slot);
        // Moves the ends by the time spent without energy. If it ran out at 1000 and now is 1600,
        // an end at 1300 becomes 1900, with 300 seconds still to go.
        foreach (var slot in ground.Slots) slot.end_time += call.Now - ground.At;
        ground.At = call.Now;
        return report;

        void SendHome(Json_GuildTrainingData slot)
        {
            ground.Slots.Remove(slot);
            // A unit that the player no longer has loses its slot without being reported.
            if (call.Player.Units.Find(slot.unit_iid) is { } unit) report.Removed.Add(unit.iname);
        }
    }

    private static void EndRound(Call call, Report report, Json_GuildTrainingData slot, JSON_GuildTrainingUnit trainee)
    {
        string piece = Tables.World.Find<JSON_UnitParam>(trainee.iname)!.piece;
        // The best campaign at the round's end counts, they don't add up. A drop_rate of 150 makes
        // 3 shards, 125 still 2, and one below 100 takes nothing away.
        int shards = ShardsARound * CampaignsOf(trainee, slot.end_time).Select(static campaign => campaign.drop_rate).Append(Whole).Max() / Whole;
        call.GrantItem(piece, shards);
        report.Shards[piece] = report.Shards.GetValueOrDefault(piece) + shards;
        // Counts from the old end and not from now, so a long absence brings all the rounds that
        // fit into it.
        slot.end_time += RoundOf(trainee, slot.end_time);
    }

    /// <summary>
    /// The shortest time among the campaigns at the start holds for the whole round: 8 hours at 50
    /// become 4. Rates of 0 are passed over. At least one second is needed, or Reckon's loop would
    /// never get past this slot.
    /// </summary>
    private static long RoundOf(JSON_GuildTrainingUnit trainee, long at) => Math.Max(1, (long)(QuestRows.HoursAndMinutes(trainee.training_time) ?? TimeSpan.Zero).TotalSeconds *
        CampaignsOf(trainee, at).Select(static campaign => campaign.time_rate).Where(static rate => rate > 0).Append(Whole).Min() / Whole);

    /// <summary>
    /// No period list at all means that the unit can always train, an empty one that it never can.
    /// </summary>
    private static JSON_GuildTrainingUnit? TraineeOf(Call call, long unit, long at) =>
        Tables.World.Find<JSON_GuildTrainingUnit>(call.Player.Units.Find(unit)?.iname) is { } trainee &&
        trainee.period?.Any(period => Holds(period.begin_at, period.end_at, at)) != false ? trainee : null;

    private static IEnumerable<JSON_GuildTrainingCampaign> CampaignsOf(JSON_GuildTrainingUnit trainee, long at) => World.GuildTrainingCampaign.Where(campaign =>
        Holds(campaign.begin_at, campaign.end_at, at) &&
        (campaign.unit_group_inames ?? []).SelectMany(static group => Tables.World.Find<JSON_UnitGroupParam>(group)?.units ?? []).Concat(campaign.unit_inames ?? []).Contains(trainee.iname));

    /// <summary>
    /// The beginning belongs to the span, the end doesn't, so spans that meet don't overlap.
    /// </summary>
    private static bool Holds(string from, string until, long at) =>
        MasterDate.Parse(from) <= TimeManager.FromUnixTime(at) && TimeManager.FromUnixTime(at) < MasterDate.Read(until, DateTime.MaxValue);

    /// <summary>
    /// Lives for one request. Ground is the player's own state and not a copy, so Answer shows what
    /// was changed after Reckon.
    /// </summary>
    private sealed record Report(Guild Guild, PlayerState.TrainingGround Ground, int Limit)
    {
        /// <summary>
        /// Keyed by piece, so several rounds of a unit become one reward.
        /// </summary>
        public Dictionary<string, int> Shards { get; } = [];
        public List<string> Removed { get; } = [];

        /// <summary>
        /// Shows whole energy, rounded down: fuel of 9000 is told as 2, while the rest stays in the
        /// tank.
        /// </summary>
        public ReqGuildTraining.Response Answer() => new()
        {
            training_slots = [.. Ground.Slots], energy = new() { base_time = Ground.At, num = (int)(Ground.Fuel / Hour), limit = Limit },
            rewards = [.. Shards.Select(static pair => new Json_GuildTrainingReward { itype = (int)RewardIcon.eType.Item, iname = pair.Key, num = pair.Value })],
            remove_units = [.. Removed],
        };
    }
}
