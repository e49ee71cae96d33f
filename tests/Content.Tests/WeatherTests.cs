/*
 * Holds each weather to the words of its row in the Weathers sheet. The first test reads element
 * and percentage from those words and compares them with the blows that Strength measures with and
 * without the weather. The second compares a unit's status before and after Begin changes the
 * weather. Each measurement opens its own bench, so the values compared start from the same kind
 * of battle.
 */
using System.Text.RegularExpressions;
using Content.Tables;
using VIDA;

namespace Content.Tests;

/// <summary>Weathers strengthen whom and what their words name, by as much as they say.</summary>
public sealed partial class WeatherTests : WorldTest
{
    private static readonly Dictionary<string, string> Blows = new() { ["Water"] = "SK_PUDDLEJACK_SPLASH", ["Wind"] = "SK_STICKLER_PRICK", ["Fire"] = "SK_KILNBACK_OVEN_DOOR" };

    public WeatherTests() => LoadTables();

    [Fact]
    public void Skills_of_its_element_are_as_much_stronger_as_it_says()
    {
        var usual = Blows.Values.ToDictionary(static blow => blow, static blow => Strength(null, blow));
        Assert.All(Sheet.Read("Weathers").Rows, row =>
        {
            var promise = Stronger().Match(row["about"]);
            Assert.Equal(row["element"], promise.Groups[1].Value);
            int more = int.Parse(promise.Groups[2].Value);
            // Whole numbers lose their fraction, so one percent less is accepted: a blow of 33
            // made 10% stronger is 36, and 3600 / 33 - 100 gives 9. Blows of another element must
            // not change at all.
            foreach (var (element, blow) in Blows)
                Assert.InRange(Strength(row["id"], blow) * 100 / usual[blow] - 100, element == row["element"] ? more - 1 : 0, element == row["element"] ? more : 0);
        });
    }

    [Theory]
    [InlineData("RAIN", "PELL", "LAMPLIGHTER", ParamTypes.Mnd, "mind +10%")]
    [InlineData("RAIN", "HARKEN", "BELLRINGER", ParamTypes.Mnd, "")]
    [InlineData("GALE", "PELL", "LAMPLIGHTER", ParamTypes.Dex, "aims 10% worse")]
    [InlineData("GALE", "HARKEN", "BELLRINGER", ParamTypes.Dex, "")]
    [InlineData("SNOW", "HARKEN", "BELLRINGER", ParamTypes.Mov, "walks one tile less")]
    [InlineData("ASH", "RENN", "SETTER", ParamTypes.Atk, "fire units from Aldina, by 10%")]
    [InlineData("ASH", "ZAHRI", "GLAZIER", ParamTypes.Atk, "")]
    public void It_changes_those_whom_it_names(string weather, string unit, string job, ParamTypes status, string words)
    {
        using var bench = new SkillBench(unit, job, ("SWEEPER", 5));
        // The expected change is a tenth of the unit's own status, while the change itself is
        // measured on its status in battle.
        int before = bench.User.CurrentStatus[status], own = bench.User.UnitData.Status[status];
        Begin(bench, weather);
        int change = bench.User.CurrentStatus[status] - before;
        // Empty words are found in any text, so for those rows this only shows that the weather
        // exists.
        Assert.Contains(words, Sheet.Read("Weathers").Rows.Find(row => row["id"] == weather)!["about"]);
        // With a status of 57, 10% gives 5, or -5 where the words say worse. Movement loses one
        // tile whatever its value.
        int due = words.Length == 0 ? 0 : status == ParamTypes.Mov ? -1 : own / 10 * (words.Contains("worse") ? -1 : 1);
        Assert.InRange(change, due - 1, due + 1);
        // The range above is one wide on both sides and would accept no change where -1 is due, or
        // a change of 1 where none is; this closes both gaps.
        Assert.Equal(due == 0, change == 0);
    }

    /// <summary>Of a blow as it lands, before the other's defence.</summary>
    private static int Strength(string? weather, string blow)
    {
        using var bench = new SkillBench("HARKEN", "BELLRINGER", ("SWEEPER", 2));
        var (user, foe) = (bench.User, bench["SWEEPER"]);
        bench.Await(user);
        if (weather != null) Begin(bench, weather);
        var skill = SkillBench.Known(user, blow);
        using var call = bench.Battle.Change();
        // Buffs that depend on the skill are attached first, and the status is calculated again
        // only if there were some; the strength below would otherwise come from the old status.
        // Without a weather nothing is attached.
        if (WeatherData.CurrentWeatherData?.AttachBuffBySkill(user, skill) == true) user.CalcCurrentStatus();
        return bench.Battle.CalcAtkPointSkillBase(user, foe, skill);
    }

    private static void Begin(SkillBench bench, string weather)
    {
        using var call = bench.Battle.Change();
        Assert.NotNull(WeatherData.ChangeWeather("WE_" + weather, bench.Battle.AllUnits, 0, null));
    }

    /// <summary>
    /// The first group is the element and the second the percentage: "Fire skills are 20% stronger"
    /// gives Fire and 20.
    /// </summary>
    [GeneratedRegex(@"(\w+) skills are (\d+)% stronger")]
    private static partial Regex Stronger();
}
