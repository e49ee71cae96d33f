namespace Server.Tests;

/// <summary>At home, to the quests and back, and something to eat, as a player taps it.</summary>
public class HomeRoadTests : ClientTest
{
    [Fact]
    public void The_player_goes_to_the_quests_comes_home_to_their_part_of_the_world_and_eats()
    {
        SignIn();
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        var player = GameManager.Instance.Player;
        GlobalVars.HomeBgSection.Set("WD_02");
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        Arrive(visitor, "Town");
        Assert.True(Objects.Find("home_fjord").Exists());

        visitor.Tap("Quest");
        Arrive(visitor, "QuestList");
        Assert.False(Objects.Find("Town").Exists());
        visitor.Tap("Back");
        Arrive(visitor, "Town");
        Assert.True(Objects.Find("home_square").Exists()); // the list stood in the first part of the story

        int before = player.Stamina;
        visitor.Tap("More");
        visitor.Until("The food shows", static () => Objects.First<HealAp>() is not null);
        visitor.Rest();
        visitor.Tap("Granford Loaf");
        visitor.Rest();
        visitor.Tap("Eat");
        visitor.Until("The crew is stronger", () => player.Stamina == before + 20);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(501, "The menders have closed", "Town")]
    [InlineData(502, "opens anew", "QuestList")]
    public void A_room_that_the_server_closes_or_changes_leads_home_or_opens_anew(int code, string words, string next)
    {
        SignIn();
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        NetworkError.Instance.Ensure();
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        Arrive(visitor, "Town");
        visitor.Tap("Quest");
        Arrive(visitor, "QuestList");
        var before = Objects.Find("QuestList");

        VIDA.Network.RequestAPI(new Plain("test/error", $"\"code\":{code}"));
        visitor.Until("The player reads why", () => Visitor.Sees(words));
        visitor.Tap("OK");
        visitor.Until("The room has gone", () => !before.Exists());

        Arrive(visitor, next);
    }

    [Fact]
    public void Each_room_with_a_lock_stays_shut_for_a_new_player_by_whatever_way_they_come()
    {
        SignIn();
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        Arrive(visitor, "Town");
        string[] locked = [.. HomeWindow.Current!.LockedScenes.Select(static scene => scene.Name)];
        Assert.Superset(new HashSet<string> { "Shop", "Arena", "CrewTower", "GuildRaid" }, locked.ToHashSet());
        foreach (string room in locked)
        {
            GlobalEvent.Invoke("HOME_TO_" + room.ToUpperInvariant(), null);
            visitor.Until($"{room} says when it opens", static () => Visitor.Sees("Opens at level"));
            visitor.Tap("OK");
            visitor.Rest();
            Assert.True(Objects.Find("Town").Exists());
        }
        Assert.Empty(Errors);
    }

    private static void Arrive(Visitor visitor, string room)
    {
        visitor.Until($"{room} opens", () => Objects.Find(room).Exists() && HomeWindow.Current is { IsReadyInTown: true });
        visitor.Rest();
    }

    [Fact]
    public void Home_points_out_a_new_part_of_the_story_and_the_map_leads_there()
    {
        SignIn();
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        Ask("test/story");
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.LAST_SELECTED_STORY_QUEST_ID, "QE_ST_03_03"); // the last of its part
        GameManager.Instance.Deserialize(Read<FlowNode_ReqBtlCom.JSON_ReqBtlComResponse>(Ask("btl/com")).quests);
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        visitor.Until("The map is marked", static () => HomeWindow.Current is { IsReadyInTown: true } && IsMarked());
        visitor.Rest();

        visitor.Tap("Map");
        visitor.Until("The parts show", static () => Objects.First<StoryPartIcon>() is not null);
        visitor.Rest();
        Assert.Equal(["WD_02"], Marked(static part => part.Here)); // that is where "Quest" leads
        Assert.Equal(["WD_02"], Marked(static part => part.New));
        visitor.Tap("WD_02");
        visitor.Tap("Nordrein");
        visitor.Tap("QE_ST_04_01");
        visitor.Until("The way on is open", static () => Visitor.Sees("Past the Last Lamp") && Objects.Find("QuestList").Exists());
        visitor.Rest();
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.RELEASE_STORY_PART_KEY + 2, "1"); // as after its whole show
        visitor.Tap("Back");
        Arrive(visitor, "Town");
        var door = Objects.First<QuestDoor>()!;
        Assert.Equal("Part 2 · 1-1 · Past the Last Lamp", door.Goal!.Text); // that is where "Quest" leads
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.LAST_SELECTED_STORY_QUEST_ID, "QE_ST_09_01"); // it was open earlier in older games
        door.UpdateValue();
        Assert.Equal("Part 2 · 1-1 · Past the Last Lamp", door.Goal.Text);
        GameManager.Instance.mQuests.FindAll(static quest => quest.ChapterID == "AR_ST_04").ForEach(static quest => quest.state = QuestStates.Cleared);
        door.UpdateValue();
        Assert.Equal("An Afternoon Off · An Armed Picnic", door.Goal.Text);
        Assert.Empty(Errors);

        static bool IsMarked() => Objects.First<HomeStatus>() is { NewPart.Active: true };
        static string[] Marked(Func<StoryPartIcon, GameObject?> by) => [.. Objects.All<StoryPartIcon>().Where(part => by(part)!.Active).Select(static part => part.GameObject.Name).Order()];
    }

    [Theory]
    [InlineData(2, 5, "Shard round: 2 quests today", "Bookmarks")]
    [InlineData(2, 0, "Elite 1-3 · Sweepers at the Door", "QuestList", "QE_EL_01_03")]
    [InlineData(2, 0, "One more star in 2-1: Kiln Ticket", "QuestList", "QE_ST_02_01", "QE_ST_02_01")]
    [InlineData(2, 0, "Elite 1-3 · Sweepers at the Door", "QuestList", "QE_EL_01_03", "QE_ST_03_01")] // its ticket asks for few skills, which no level ensures
    [InlineData(99, 0, "Today’s events", "Events")]
    public void Once_the_story_is_told_home_leads_to_what_it_names(int elites, int tickets, string words, string room, string? quest = null, string dark = "")
    {
        SignIn();
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        Ask("test/ending", $"'elites':{elites},'dark':'{dark}'");
        var hub = GameManager.Instance;
        hub.Deserialize(Read<FlowNode_ReqBtlCom.JSON_ReqBtlComResponse>(Ask("btl/com")).quests);
        hub.Player.Deserialize(Read(Ask("login")).units);
        hub.Player.ClearItems();
        if (tickets > 0) hub.Player.GainItem("IT_SKIP_TICKET", tickets);
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.RELEASE_STORY_PART_KEY + 2, "1"); // seen long ago
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        Arrive(visitor, "Town");
        Assert.Equal(words, Objects.First<QuestDoor>()!.Goal!.Text);

        visitor.Tap("Quest");
        Arrive(visitor, room);
        if (room == "QuestList") visitor.Until("The named quest is chosen", () => Objects.First<QuestPreview>() is { GameObject.ActiveInHierarchy: true } && GlobalVars.SelectedQuestID == quest);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Between_two_presents_of_a_day_the_town_is_never_free()
    {
        SignIn();
        Calendar.Ahead += TimeSpan.FromDays(1);
        var notify = Read(Ask("login")).notify;
        notify.logbotables = [notify.logbotables[0], .. notify.logbotables]; // a day may have several
        GameManager.Instance.Deserialize(notify);
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        visitor.Until("The first present shows", static () => Objects.First<LoginBonusWindow28days>() is not null);
        visitor.Rest();
        var first = Objects.First<LoginBonusWindow28days>();

        visitor.Tap("Onward");
        visitor.Until("It closes", () => !first);
        visitor.Frames(1);

        Assert.NotNull(Objects.First<LoginBonusWindow28days>());
    }

    [Fact]
    public void The_crew_is_marked_while_a_member_of_the_party_has_a_skill_to_learn_or_a_rank_to_reach()
    {
        SignIn();
        var hub = GameManager.Instance;
        hub.Player.ClearItems();
        Assert.False(IsMarked());

        var unit = hub.Player.StoryParty.First();
        unit.GainExp(unit.GetNextExp()); // so high may its skills go
        hub.Player.SubAbilityRankUpCount(1); // another comes by itself from now on, so none is missed
        Assert.True(IsMarked());

        Assert.True(hub.Player.RankUpAbility(unit.GetAbilityData(unit.CurrentJob!.AbilitySlots[0])!));
        Assert.False(IsMarked());

        foreach (var piece in unit.CurrentJob!.Equips.Where(static equip => !equip.IsEquiped())) hub.Player.GainItem(piece.ItemParam!.iname, 1);
        Assert.True(IsMarked());

        hub.Player.ClearItems();
        Assert.False(IsMarked());

        bool IsMarked()
        {
            hub.RequestUpdateBadges(GameManager.BadgeTypes.Unit);
            GameLoop.Step(1 / 30.0);
            Until(() => !hub.CheckBusyBadges(GameManager.BadgeTypes.Unit));
            return hub.CheckBadges(GameManager.BadgeTypes.Unit);
        }
    }

    [Fact]
    public void Home_reports_missions_while_the_hub_holds_back()
    {
        SignIn();
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        SceneManager.Load("Home");
        var visitor = new Visitor { Patience = 900 };
        visitor.Until("The town stands", static () => Objects.Find("Town").Exists() && HomeWindow.Current is { IsReadyInTown: true });
        var hub = GameManager.Instance;
        hub.update_trophy_lock.Lock();

        hub.Player.OnGacha(GachaTypes.Rare, 3);
        Assert.Contains(hub.Player.TrophyData.TrophyStatesList, static state => state is { IsDirty: true, Param.IsChallengeMission: true });
        visitor.Until("All is reported", () => !hub.Player.TrophyData.TrophyStatesList.Exists(static state => state.IsDirty) && HomeWindow.Current!.IsReadyInTown);

        Assert.Contains("MS_SUMMON_10", Ask("trophy"));
        Assert.Contains("CH_SUMMON", Ask("bingo"));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("add", VIDA.Network.EErrCode.Success, "JB_0027")]
    [InlineData("add", VIDA.Network.EErrCode.Gallery_JukeBox_NotHaveBgm, "JB_0007")]
    [InlineData("add", VIDA.Network.EErrCode.Gallery_JukeBox_AlreadyAddPlayList, "JB_0027", "JB_0027")]
    [InlineData("delete", VIDA.Network.EErrCode.Gallery_JukeBox_NotInPlayList, "JB_0027")]
    public void A_list_of_music_holds_only_what_was_found_and_each_once(string change, VIDA.Network.EErrCode answer, params string[] pieces)
    {
        SignIn();
        string list = string.Join(',', pieces.Select(static piece => $"\"{piece}\""));

        Assert.Contains($"\"stat\":{(int)answer},", Ask("gallery/jukebox/" + change, $"\"index\":0,\"bgms\":[{list}]"));
    }
}
