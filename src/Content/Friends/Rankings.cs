using Content.Guilds;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Friends;

/// <summary>Who is strongest, and whom everybody takes along.</summary>
internal static partial class Rankings
{
    /// <summary>A row with a place, a picture, a name above more words, and a score at its end.</summary>
    public static T Row<T>(EngineObject parent, out Component words, Action<T> picture, Action<T>? unit = null) where T : RankedRow
    {
        var row = Ui.Row<T>(parent, 80);
        (row.mRankImage, row.mRankText) = Ui.Rank(row, width: 56);
        picture(row);
        words = Ui.Stack(row, 0);
        row.mName = Ui.Text(words, "", TextLook.Heading);
        unit?.Invoke(row);
        row.mScore = Ui.Text(row, "", TextLook.Name, Align.MiddleRight);
        row.mScore.Wrap = false;
        return row;
    }

    /// <summary>The guilds by the strength of all their crews, and the members of one's own.</summary>
    [Tree("UI/Guild/Strength")]
    public static GameObject Strongest()
    {
        var window = Dialog<CombatPowerRanking>("Strength", "Who is strongest", WindowSize.Large).KeepsHeight();
        var tabs = Ui.Tabs(window, "Guilds", "Your guild");
        (window.m_AllPortTab, window.m_PortMembersTab, window.m_SerializeValue) = (tabs[0], tabs[1], window.Values());
        var (guilds, members) = (Ui.List(window, gap: 6), Ui.List(window, gap: 6));
        var details = window.PopupWithValues(GuildRoom.Details);
        (window.m_AllPortObjects.m_RankingRoot, window.m_AllPortObjects.Template) = (guilds.GameObject, TellsMore(Guild(guilds)).Hidden().GameObject);
        var member = Strong(members, static row => UnitParts.Face(row, 60), GUILD_MEMBER_NAME, out var words);
        var facts = Ui.Line(words, 14);
        Role(facts, 20);
        Pair(facts, "Level", TextLook.Strong).Shows(GUILD_MEMBER_LEVEL);
        Missions.MissionRoom.Title(facts, AwardItem.PlayerType.GuildMember);
        (window.m_PortMembersObjects.m_RankingRoot, window.m_PortMembersObjects.Template) = (members.GameObject, member.Hidden().GameObject);
        var own = Guild(window);
        own.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        window.m_AllPortSelfItem = TellsMore(own);

        var pins = window.Pins();
        window.m_RequestNodeGuildRanking = window.Node<FlowNode_ReqGuildRanking>();
        window.m_RequestNodeGuildRankingMembers = window.Node<FlowNode_ReqGuildRankingMembers>();
        pins.Link(CombatPowerRanking.PIN_OUTPUT_REQUEST_GUILD_RANKING, window.m_RequestNodeGuildRanking).Link("Success", pins, CombatPowerRanking.PIN_INPUT_REFRESH);
        pins.Link(CombatPowerRanking.PIN_OUTPUT_REQUEST_MEMBER_RANKING, window.m_RequestNodeGuildRankingMembers).Link("Success", pins, CombatPowerRanking.PIN_INPUT_REFRESH);
        window.AtStart().Link(pins, CombatPowerRanking.PIN_INPUT_INIT);
        return window.GameObject;

        VIDA_Button TellsMore(Component guild) => Ui.Press(guild).Click(window.OnGuildListItemClick, guild.GameObject).Leads(details, "Create");

        static Component Guild(EngineObject parent)
        {
            var row = Strong(parent, static row => Banner(row, 56, GUILD_OTHER_EMBLEM), GUILD_OTHER_NAME, out var words);
            var facts = Ui.Line(words, 14);
            Pair(facts, "Level", TextLook.Strong).Shows(GUILD_OTHER_LEVEL);
            Pair(facts, "Members", TextLook.Strong).Shows(GUILD_OTHER_MEMBER_COUNT).OutOf().Shows(GUILD_OTHER_MEMBER_COUNTMAX);
            Pair(facts, "Master", TextLook.Strong).Shows(GUILD_OTHER_MASTERNAME);
            return row;
        }

        static Component Strong(EngineObject parent, Action<Component> picture, ParameterTypes name, out Component words)
        {
            var row = Ui.Row<Image>(parent, 80);
            var (medal, number) = Ui.Rank(row, width: 56);
            medal.Shows(RANKING_RANK_IMAGE);
            number.Shows(RANKING_RANK_TEXT);
            picture(row);
            words = Ui.Stack(row, 0);
            Ui.Value(words, name, TextLook.Heading);
            Ui.Value(row, COMBATPOWER_VALUE, TextLook.Name, Align.MiddleRight).Wrap = false;
            return row;
        }
    }

    /// <summary>A button to the units that players take along.</summary>
    /// <param name="pin">The kind of battle to begin with, as an input of <see cref="FlowNode_GUIRanking"/>.</param>
    public static VIDA_Button Crews(EngineObject line, EngineObject screen, int pin) => Ui.Button(line, "Crews", size: ButtonSize.Small)
        .Leads(screen.Node<FlowNode_GUIRanking>(static n => n.Modal = true).GoesBy(MostUsed, "Closed"), pin);

    /// <summary>The units that players take along, by kind of battle.</summary>
    [Tree("UI/MostUsed")]
    public static GameObject MostUsed()
    {
        var window = Dialog<UsageRateRanking>("MostUsed", "Who goes along", WindowSize.Medium);
        window.RankingToggle = Ui.Tabs(window, "Quests", "Arena", "Tower");
        window.List = Ui.List(window, gap: 6);
        window.ItemBase = Row<UsageRateRankingItem>(window.List, out _, static row => UnitParts.Face(row, 60).WithoutLevel(),
            static row => row.JobIcon = Ui.Picture(row).Size(34, 34)).Hidden();
        window.Aggregating = Ui.Text(window, "Still counting. Come back soon.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        window.AtStart().Link(window.Node<FlowNode_ReqRanking>(), "Request").Link("Success", window.Pins(), "Refresh");
        return window.GameObject;
    }
}
