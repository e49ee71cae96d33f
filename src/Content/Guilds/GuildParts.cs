using Content.Cards;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

/// <summary>What the rooms of the guild, its raid and its war share.</summary>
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
