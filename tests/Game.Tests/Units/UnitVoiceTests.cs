/*
 * Checks which voice sheet and cue name UnitVoice finds for a screen. The unit comes either from
 * data bound to the screen or, in a common room, from the other player's place that
 * PartyUnitSlot.Active points to.
 */
namespace VIDA.Tests.Units;

public class UnitVoiceTests : UnitTest
{
    public UnitVoiceTests()
    {
        Json.Unit[0].vce = "rovan";
        Json.Artifact = [new JSON_ArtifactParam { iname = "AF_WINTER", voice = "winter" }];
    }

    /// <summary>
    /// The selected player, the active place and the current scene are static and would otherwise
    /// reach into the next test.
    /// </summary>
    public override void Dispose()
    {
        (GlobalVars.SelectedMultiPlayerData, PartyUnitSlot.Active) = (null, null);
        base.Dispose();
        GameUtility.SetCurrentScene();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// A skin adds its own voice to the sheet, as in rovan_winter, while the cue stays rovan.
    /// </summary>
    [Theory]
    [InlineData(null, "rovan")]
    [InlineData("AF_WINTER", "rovan_winter")]
    public void Clothes_may_change_the_voice_of_whom_the_screen_shows(string? skin, string sheet)
    {
        var record = Record();
        record.jobs[0].cur_skin = skin!;
        var screen = new GameObject("Screen");
        DataSource.Bind(screen, Read(record));

        Assert.Equal((sheet, "rovan"), Speaker(screen));
    }

    [Fact]
    public void In_a_common_room_the_chosen_place_of_the_other_player_counts()
    {
        LoadMaster();
        _ = new GameObject("VIDA_HOME_MULTIPLAY");
        GameUtility.SetCurrentScene();
        GlobalVars.SelectedMultiPlayerData = new() { units = [new() { slot = 1, unitJson = Record() }] };
        PartyUnitSlot.Active = new GameObject("Place").Add<PartyUnitSlot>();
        // The place has not been given index 1 yet, so it does not match the unit in slot 1 and
        // both names stay empty.
        Assert.Equal(("", ""), Speaker(new("Screen")));

        PartyUnitSlot.Active.Index = 1;

        Assert.Equal(("rovan", "rovan"), Speaker(new("Screen")));
    }

    private static (string Sheet, string Cue) Speaker(GameObject screen)
    {
        screen.Add<UnitVoice>().GetDefaultCharName(out _, out string sheet, out string cue);
        return (sheet, cue);
    }
}
