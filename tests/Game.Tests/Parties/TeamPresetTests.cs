using static VIDA.PartyWindow2;

namespace VIDA.Tests.Units;

/// <summary>Teams that the player keeps on the device.</summary>
public class TeamPresetTests : UnitTest
{
    public TeamPresetTests()
    {
        LoadMaster();
        Player.Deserialize([Record()]);
    }

    [Fact]
    public void A_team_comes_back_by_its_name_and_closes_the_gap_of_a_unit_that_is_gone()
    {
        var party = Player.FindPartyOfType(PlayerPartyTypes.Normal);
        var rovan = Player.FindUnitDataByUniqueID(7);
        var gone = Read(Record());
        var stranger = Record();
        stranger.iid = 8;
        gone.Deserialize(stranger);
        PartyUtility.SaveTeamPresets(EditPartyTypes.Normal, 1, [new([rovan], "One", party), new([gone, rovan], "\"Two\"\nand a half", party)], false);

        var teams = PartyUtility.LoadTeamPresets(EditPartyTypes.Normal, out int last)!;

        Assert.Equal((1, 2, "\"Two\"\nand a half"), (last, teams.Count, teams[1].Name));
        Assert.Equal([rovan, null], teams[1].Units.Take(2));
    }

    [Fact]
    public void Words_that_the_game_proposed_follow_the_language_and_the_player_s_own_stay()
    {
        Speak("Party {0}", "Hello!", "Thank you!");
        var party = Player.FindPartyOfType(PlayerPartyTypes.Normal);
        PartyUtility.SaveTeamPresets(EditPartyTypes.Normal, 0, [new("Party 1", party), new("Soup", party)], false);
        var phrases = ChatUtility.LoadChatTemplateMessage();
        phrases.messages[1] = "Ta!";
        ChatUtility.SaveTemplateMessage(phrases);

        Speak("Équipe {0}", "Bonjour !", "Merci !");

        Assert.Equal(["Équipe 1", "Soup"], PartyUtility.LoadTeamPresets(EditPartyTypes.Normal, out _)!.Select(static team => team.Name));
        Assert.Equal(["Bonjour !", "Ta!"], ChatUtility.LoadChatTemplateMessage().messages);

        static void Speak(string team, string first, string second)
        {
            LocalizedText.UnloadAll();
            LocalizedText.Tables.Add(new TextTable("sys") { Items = { ["TEAMNAME"] = team, ["CHAT_DEFAULT_TEMPLATE_MESSAGE_1"] = first, ["CHAT_DEFAULT_TEMPLATE_MESSAGE_2"] = second } });
        }
    }

    [Theory]
    [InlineData("""{"n":0,"t":[{"name":"One","u":[7]},null]}""", 1)]
    [InlineData("""{"n":0,"t":[{"name":"One","u":[7]},{"name":"Two"}]}""", 1)]
    [InlineData("""{"n":0,"t":[{"name":"One",""", 0)]
    [InlineData("null", 0)]
    public void Teams_before_a_damaged_one_stay(string text, int left)
    {
        PlayerPrefsUtility.SetString(PartyUtility.GetCurrentTeamID(EditPartyTypes.Normal, false), text);
        Assert.Equal(left, PartyUtility.LoadTeamPresets(EditPartyTypes.Normal, out _)!.Count);
    }
}
