using Content.Cards;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

/// <summary>The words and pieces that the rooms of the guild, its raid and its war are written in.</summary>
internal static class GuildParts
{
    [Data(GuildData.EMBLEM_SHEET)]
    private static SpriteSheet Emblems() => SheetOf("GuildEmblem");

    [Data(GvGLeagueParam.PICTURES)]
    private static SpriteSheet Leagues() => new()
    {
        Items = [.. Enumerable.Range(1, Tables.World.LeagueCount).SelectMany(static i => new[] { $"class_{i}", $"classbg_{i}" })
            .Select(static name => new SpriteSheet.Item { n = name, s = Skin.Piece("Guild/" + name) })],
    };

    [Data(GuildFacilityData.IMAGE_SHEET)]
    private static SpriteSheet Buildings() => SheetOf("GuildFacility");

    /// <summary>A node that opens a window and hands it the values of the screen that it is on. Every exit closes the window.</summary>
    public static FlowNode_GUIEx PopupWithValues(this Component on, Func<GameObject> template, params string[] exits) =>
        on.Node<FlowNode_GUIEx>(n => (n.Modal, n.m_Type, n.m_Object) = (true, FlowNode_GUIEx.ValueType.RefObject, on.Values())).GoesBy(template, ["Closed", .. exits]);

    /// <summary>A window with a title, a button that closes it, and room for the values that it is handed.</summary>
    public static T Dialog<T>(string name, string title, WindowSize size) where T : Component
    {
        var window = Ui.Dialog<T>(name, size);
        window.Values();
        Ui.Header(window, title, exit: "Closed");
        return window;
    }

    public static SerializeValueBehaviour Values(this Component of) => of.GameObject.RequireComponent<SerializeValueBehaviour>();

    public static T Leaves<T>(this T button, Component window, string exit = "Closed") where T : Button => button.Leads(window.Exit(exit));

    public static FlowNode_Startup AtStart(this Component on) => on.Node<FlowNode_Startup>();

    /// <summary>The one way on from a window.</summary>
    public static VIDA_Button Onward(EngineObject footer, string text) => Ui.Button(footer, text, ButtonKind.Yolk).Size(width: 220);

    public static Image Banner(EngineObject parent, float size, ParameterTypes value = GUILD_EMBLEM) =>
        Ui.Image(parent, Skin.Piece("Guild/ge_trowel")).Named("Emblem").Size(size, size).Shows(value);

    /// <summary>Stepping stones from plate to plate of bosses that stand there.</summary>
    public static void Steps(Component land, Vector2[] stops)
    {
        const float plate = 226, stride = 34, below = 90;
        foreach (var (from, to) in stops.Zip(stops.Skip(1)))
        {
            float way = to.X - from.X;
            int steps = (int)((way - plate) / stride);
            for (int step = 0; step < steps; step++)
            {
                var at = Vector2.Lerp(from, to, 0.5f + (step - (steps - 1) / 2f) * stride / way);
                var stone = Ui.Image(land, Skin.Piece("tinted")).Named("Step").Place(Align.MiddleCenter, at.X, at.Y - below, 24, 15);
                (stone.Kind, stone.Color, stone.RaycastTarget) = (ImageKind.Sliced, Skin.Yolk, false);
            }
        }
    }

    /// <summary>A caption at the left and a value at the right, which the caller gives its meaning.</summary>
    public static Label Fact(EngineObject parent, string caption, string otherwise = "")
    {
        var line = Ui.Line(parent, 4);
        Ui.Text(line, caption, TextLook.Secondary).Grow();
        return Ui.Text(line, otherwise, TextLook.Number, Align.MiddleRight);
    }

    /// <summary>A caption with a value right behind it.</summary>
    public static Label Pair(EngineObject parent, string caption, TextLook look = TextLook.Number)
    {
        var line = Ui.Line(parent, 5);
        Ui.Text(line, caption, TextLook.Secondary).Wrap = false;
        return Ui.Word(line, "", look);
    }

    /// <summary>Puts a slash and a second value behind one.</summary>
    public static Label OutOf(this Label first)
    {
        Ui.Text(first.Transform.Parent!, "/", TextLook.Secondary);
        return Ui.Word(first.Transform.Parent!, "", TextLook.Number);
    }

    public static Label Empty(EngineObject parent, string text) => Ui.Text(parent, text, TextLook.Secondary, Align.MiddleCenter).Cover().Hidden();

    /// <summary>A crown for the master, a shield for a deputy.</summary>
    public static ImageArray Role(EngineObject parent, float size = 24, ParameterTypes value = GUILD_ROLE_IMAGE) => RoleSign(parent, size).Shows(value);

    /// <summary>The same for code to set.</summary>
    public static ImageArray RoleSign(EngineObject parent, float size)
    {
        var role = Ui.Image<ImageArray>(parent).Named("RoleSign").Size(size, size);
        (role.Images, role.Color) = ([Skin.Of(Sign.Crown), Skin.Of(Sign.Unit), Skin.Of(Sign.Shield)], Ground.IsDark(role) ? Skin.Yolk : Skin.Cobalt);
        return role;
    }

    /// <summary>The face of the bound member's leader, with name and level. Answers the face.</summary>
    public static UnitIcon Member(Component line, float side = 62)
    {
        var face = UnitParts.Face(line, side);
        var words = Ui.Stack(line, 4);
        var name = Ui.Line(words, 6);
        Role(name, 20);
        Ui.Value(name, GUILD_MEMBER_NAME, TextLook.Heading).Wrap = false;
        Missions.MissionRoom.Title(name, AwardItem.PlayerType.GuildMember);
        var facts = Ui.Line(words, 14);
        Pair(facts, "Level", TextLook.Strong).Shows(GUILD_MEMBER_LEVEL);
        Pair(facts, "Seen", TextLook.Secondary).Shows(GUILD_MEMBER_LASTLOGIN);
        return face;
    }

    /// <summary>The places of a party: those in front, and the reserve.</summary>
    public static void Faces(EngineObject parent, float side)
    {
        var party = Ui.Line(parent, side / 3, Align.MiddleCenter).GameObject.Add<GuildRaidPartyList>();
        (party.MainMemberHolder, party.SubMemberHolder) = (Ui.Line(party, 6).Transform, Ui.Line(party, 6).Transform);
        var place = Ui.Panel(party.MainMemberHolder, Plate.Inset, 0).Named("Place").Size(side, side);
        var face = UnitParts.Face(place, side).Cover();
        CardParts.Picture<ConceptCardIcon>(face, side * 0.36f).Place(Align.UpperRight, 4, 10, side * 0.36f, side * 0.36f);
        party.UnitSlotTemplate = place.Hidden().GameObject;
    }

    /// <summary>The template of a tile for a reward of any kind.</summary>
    public static GameObject Reward(EngineObject line, float side = 64)
    {
        var tile = Ui.Make<RewardListItem>(line, "Reward").Size(side, side);
        tile.RewardItem = Counted(Things.Item(tile, side, counted: false));
        (tile.RewardGold, tile.RewardCoin) = (Counted(Pictured("it_gold")), Counted(Pictured("it_gem")));
        tile.RewardUnit = UnitParts.Face(tile, side).Cover().GameObject;
        tile.RewardArtifact = Ui.Icon(tile, ARTIFACT_ICON, side).Cover().GameObject;
        tile.RewardCard = Counted(Ui.Icon(tile, Sign.Book, side));
        tile.RewardAward = Ui.Icon(tile, Sign.Crown, side).Cover().GameObject;
        tile.RewardEmblem = Ui.Image(tile).Cover().GameObject;
        return tile.Hidden().GameObject;

        Component Pictured(string icon)
        {
            var ground = Ui.Image(tile, Things.Grounds[0]);
            Ui.Picture(ground, Ref.To<Texture2D>("ItemIcon/" + icon)).Cover(side * 0.1f, side * 0.06f, side * 0.1f, side * 0.14f);
            return ground;
        }

        GameObject Counted(Component picture)
        {
            var strip = Ui.Image(picture.Cover(), Skin.Piece("portrait_level")).Named("amount").Cover();
            Ground.SetDark(strip, true);
            Ui.Text(strip, "", TextLook.Number, Align.MiddleCenter).Named("Text_amount").Place(Align.LowerCenter, 0, side * 0.03f, side, side * 0.24f).Size = 15;
            return picture.GameObject;
        }
    }

    /// <summary>The template of a row of a table of rewards. Its condition stands behind the words.</summary>
    public static GameObject Tier(EngineObject list, string words)
    {
        var row = Ui.Row<GuildRewardTier>(list);
        row.ConditionsText = Pair(row, words, TextLook.Name);
        Ui.Space(row);
        row.ListItemTemplate = Reward(Ui.Line(row, 8));
        return row.Hidden().GameObject;
    }

    private static SpriteSheet SheetOf(string table) => new()
    {
        Items = [.. Tables.Sheet.Read("Plain/" + table).Rows.Select(static row => row.Find("image")).OfType<string>().Select(static name => new SpriteSheet.Item { n = name, s = Skin.Piece("Guild/" + name) })],
    };
}
