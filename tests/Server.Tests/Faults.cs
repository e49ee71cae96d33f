using Server.Calls;
using Server.Features;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>Paths that only these tests ask for.</summary>
internal static class Faults
{
    public static int Counted { get; set; }

    /// <summary>What the server can't help just now.</summary>
    public static Exception? Hindrance { get; set; }

    [Answers("photon/test")]
    public static object Watch(Call call) => new { log = "a watched line" };

    [Answers("test/tire")]
    public static void Tire(Call call) => call.SpendEnergy(call.Energy().pt, EErrCode.UnSelectable);

    [Answers("test/hindered")]
    public static void MaybeHindered(Call call)
    {
        if (Hindrance is { } hindrance) throw hindrance;
    }

    /// <summary>Uses the common words of handlers.</summary>
    [Answers("test/words")]
    public static object Words(Call call)
    {
        call.Player.Data.Change().coin = new Json_Coin { free = 5, paid = 6 };
        call.SpendCoin(7, EErrCode.GachaCostShort);
        call.GrantItem(Call.Draw(["IT_NEVER", "IT_HERB"], static item => item == "IT_HERB" ? 3 : 0), 2);
        return new Json_PlayerDataAll();
    }

    /// <summary>Ends with the error that is asked for.</summary>
    [Answers("test/error")]
    public static void Error(Call call)
    {
        call.Player.Data.Change().gold = 999;
        throw new GameError((EErrCode)call.Number("code"));
    }

    /// <summary>Far enough for every shop, with money to spend.</summary>
    [Answers("test/grow")]
    public static void Grow(Call call)
    {
        call.GainExp(50_000);
        call.Grant(new Json_Gift { gold = 100_000, coin = 5000, iname = GachaWindow.SummonCoinItem, num = 9 });
    }

    [Answers("test/deputy")]
    public static void MakeDeputy(Call call) => call.Player.Membership.Change().role_id = (int)GuildMemberData.eRole.SUB_MASTAER;

    [Answers("test/album")]
    public static void FillAlbum(Call call)
    {
        while (Features.Cards.HasRoomFor(call, "CC_SHEEP", 1)) Features.Cards.Give(call, "CC_SHEEP", 1);
    }

    [Answers("test/armoury")]
    public static void FillArmoury(Call call)
    {
        while (Features.Artifacts.HasRoomFor(call, 1)) call.Grant(VIDA.RewardType.Artifact, "AF_SECOND_TROWEL", 1);
        call.GrantItem("IT_COIN_EVENT", 10);
    }

    /// <summary>Whichever card is turned over next ends the game.</summary>
    [Answers("test/jokers")]
    public static void DealJokers(Call call)
    {
        foreach (var card in call.Player.Hand.Change().Table) card.is_miss = 1;
    }

    /// <summary>The first part of the story is won.</summary>
    [Answers("test/story")]
    public static void TellStory(Call call)
    {
        foreach (var quest in Players.Tables.World.Quests.quests.Where(static quest => quest is { type: (int)QuestTypes.Story, area: "AR_ST_01" or "AR_ST_02" or "AR_ST_03" }))
            call.Player.Quests.Add(new JSON_QuestProgress { i = quest.iname, t = (int)QuestStates.Cleared, d = new() });
    }

    /// <summary>The whole story is won by a strong crew, with so many of its elite quests, and all but the last star of one.</summary>
    [Answers("test/ending")]
    public static void TellAll(Call call)
    {
        Teach(call);
        var quests = Players.Tables.World.Quests.quests;
        foreach (var quest in quests.Where(static quest => quest.type == (int)QuestTypes.Story).Concat(quests.Where(static quest => quest.type == (int)QuestTypes.Free).Take((int)call.Number("elites"))))
            call.Player.Quests.Add(new JSON_QuestProgress { i = quest.iname, t = (int)QuestStates.Cleared, m = quest.iname == call.Text("dark") ? 0b011 : 0b111, d = new() });
    }

    [Answers("test/card")]
    public static void GiveCard(Call call) => call.Grant(new Json_Gift { concept_card = new() { iname = "CC_SHEEP", num = 2 } });

    [Answers("test/tailor")]
    public static void LoseTickets(Call call) => call.Player.Items.Remove("IT_SKIN_FAIR");

    [Answers("test/teach")]
    public static void Teach(Call call)
    {
        foreach (var unit in call.Player.Units.All.ToArray()) call.GainExp(call.Player.Units.Change(unit.iid)!, 5000);
    }

    [Answers("test/train")]
    public static void Train(Call call)
    {
        foreach (var unit in call.Player.Units.All.ToArray()) Units.Train(call, call.Player.Units.Change(unit.iid)!, 6);
    }

    /// <summary>Each first job is far enough for the next, and there is one thing to wear for either.</summary>
    [Answers("test/prentice")]
    public static void Prentice(Call call)
    {
        foreach (var unit in call.Player.Units.All.ToArray()) call.Player.Units.Change(unit.iid)!.jobs[0].rank = 3;
        call.GrantItem("IT_HAND_ME_DOWNS", 1);
        call.GrantItem("IT_ODDMENTS", 4);
    }

    /// <summary>First jobs are as far as they go and have one thing on; the bag holds all that a new one asks for.</summary>
    [Answers("test/master")]
    public static void MasterJobs(Call call)
    {
        foreach (var unit in call.Player.Units.All.ToArray())
        {
            var job = call.Player.Units.Change(unit.iid)!.jobs[0];
            var ranks = Players.Tables.World.Find<JSON_JobParam>(job.iname)!.ranks;
            (job.rank, job.equips[0]) = (JobParam.MAX_JOB_RANK, new Json_Equip { iid = call.Player.NextId(), iname = ranks[^1].eqid1 });
            foreach (string piece in new[] { ranks[0].eqid1, ranks[0].eqid2, ranks[0].eqid3, ranks[0].eqid4, ranks[0].eqid5, ranks[0].eqid6 }) call.GrantItem(piece, 1);
        }
    }

    /// <summary>Once this is set, the server answers after all.</summary>
    public static ManualResetEventSlim Silence { get; } = new();

    [Answers("test/slow")]
    public static void Slow(Call call) => Silence.Wait();

    [Answers("test/status")]
    public static void Status(Call call) => throw new Refusal((int)call.Number("code"));

    [Answers("test/crash")]
    public static void Crash(Call call) => throw new InvalidOperationException("secret detail");

    /// <summary>Takes gold, so that a second time would show.</summary>
    [Answers("test/spend")]
    public static object Spend(Call call)
    {
        Counted++;
        call.SpendGold((int)call.Number("gold"), EErrCode.GoldOverSell);
        call.GrantItem("IT_HERB", 2);
        return new Json_PlayerDataAll();
    }

    [Answers("test/gift")]
    public static void Gift(Call call) => call.Grant(new Json_Gift { gold = 100, coin = 5 });
}
