namespace VIDA.Tests;

public sealed class RecordingTests : GameTest
{
    private const string Duel = """
        rules yuragi=3
        party a 0,0
        foe b 6,0
        """;

    [Fact]
    public void A_recording_survives_its_file_and_names_the_first_difference()
    {
        var recording = BattleRecording.Read(Sparring.Fight(Scenario.Load(Duel), recorded: true).Recording!.Write());
        Assert.Null(recording.Replay());

        // Master data has changed since: what shows from the start, and what shows only with the first blow.
        Scenario.Load(Duel + " def=20");
        Assert.Equal(("bA (unit 2)", "status", 0), Where(recording.Replay()));
        Scenario.Load(Duel.Replace("rules", "rules na_gems=11"));
        Assert.Equal(("bA (unit 2)", "gems", 2), Where(recording.Replay()));

        static (string?, string?, int?) Where(BattleDifference? found) => (found?.Unit, found?.Field, found?.Turn);
    }

#if DEBUG
    [Fact]
    public void A_change_from_outside_is_noticed_unless_it_is_announced()
    {
        using var run = new BattleRun(Scenario.Load(Duel), recorded: true);
        run.Advance();
        using (run.Battle.Change()) run.Battle.AllUnits[1].Gems = 7;
        run.Battle.Face(EUnitDirection.PositiveY);
        Assert.Empty(Errors);
        Assert.Null(run.Battle.Recording);

        run.Battle.AllUnits[1].Damage(5);
        run.Battle.CommandWait(false);
        Assert.Equal(["Error: [Error]The battle was changed from outside its engine. bA (unit 2), hp: 100 became 95."], Errors);
    }
#endif

    [Theory]
    [InlineData("unknown quest", "mQuestParam == null")]
    [InlineData("foreign id", "player uniqueid not equal")]
    [InlineData("unknown member", "player uniqueid not equal")]
    [InlineData("unknown friend", "failed unit Setup")]
    [InlineData("unknown foe", "enemy unit setup failed")]
    [InlineData("foe beside the map", "enemy unit setup failed")]
    [InlineData("missing cells", "Failed to load LocalMaps/cells")]
    [InlineData("too few cells", "Failed to load LocalMaps/cells")]
    [InlineData("missing places", "マップ配置情報\"LocalMaps/places\"に存在しない")]
    [InlineData("torn places", "マップ配置情報\"LocalMaps/places\"のパースに失敗")]
    public void A_bad_start_is_refused_and_leaves_nothing_behind(string fault, string message)
    {
        using var other = new BattleRun(Scenario.Load(Duel + "\nreserve c"));
        var before = BattleSnapshot.Of(other.Battle);
        var start = Spoil(Scenario.Load(Duel + "\nreserve c"), fault);
        List<string> complaints = [];
        var battle = new BattleCore { Supplies = new BattleStart.Kept(start), ErrorHandler = complaints.Add };

        Assert.False(battle.Deserialize(start.Quest, start.Record, 0, null, null));
        Assert.Equal(message, complaints.Concat(Errors.Select(static line => line["Error: [Error]".Length..])).Last());
        Assert.Equal((false, 0, 0), (battle.IsInitialized, battle.AllUnits.Count, battle.Map.Count));
        Assert.Same(other.Battle, BattleCore.Current);
        Assert.Null(before.FirstDifference(BattleSnapshot.Of(other.Battle)));
    }

    private static BattleStart Spoil(BattleStart start, string fault)
    {
        string cells = AssetPath.LocalMap("cells"), places = AssetPath.LocalMap("places");
        var (info, maps) = (start.Record.btlinfo!, start.Maps);
        switch (fault)
        {
            case "unknown quest": return start with { Quest = "NOWHERE" };
            case "foreign id": info.units![0].iid = 99; break;
            case "unknown member": start.Units[0].iname = "nobody"; break;
            case "unknown friend": info.help = new Json_Support { unit = new Json_Unit { iname = "nobody" } }; break;
            case "unknown foe": maps[places] = maps[places].Replace("\"b\"", "\"nobody\""); break;
            case "foe beside the map": maps[places] = maps[places].Replace("\"x\":6", "\"x\":60"); break;
            case "missing cells": maps.Remove(cells); break;
            case "too few cells": maps[cells] = maps[cells].Replace("\"w\":8", "\"w\":9"); break;
            case "missing places": maps.Remove(places); break;
            case "torn places": maps[places] = maps[places][..40]; break;
        }
        return start;
    }
}
