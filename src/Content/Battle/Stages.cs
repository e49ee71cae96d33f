using Content.World;

namespace Content.Battle;

/// <summary>Where great skills show from nearby, for one who uses them and one who is hit. The battle's own ground lies around them.</summary>
internal static class Stages
{
    private const string Eye = "UI/Battle/CloseUpEye", Folder = "SkillBG/";

    /// <summary>How far user and target stand from each other.</summary>
    public const float Apart = 1.15f;

    /// <summary>The same with somebody two tiles wide, and so many times further away is the camera then.</summary>
    private const float LargeApart = 1.95f, LargeRoom = 2.1f;

    /// <summary>The stage for targets of more than one tile.</summary>
    public const string Large = "large";

    /// <summary>From where the camera looks while it stands still, from the user of a skill, and from where it passes.</summary>
    public static Vector3[] Eyes => [Still.Pose.Place, Still.Pose.Place * LargeRoom, Flights.Gathering.Pose.Place, Flights.Struck.Pose.Place];

    /// <summary>How the camera looks at both while it stands still.</summary>
    public static readonly Flights.Stop Still = new(Apart / 2, 0.75f, 8, -14, 9);

    /// <summary>How the camera stands to the user.</summary>
    public static Transform Camera => Ref.To<Transform>(Eye);

    /// <summary>For skills that name no stage of their own.</summary>
    public static BattleSceneSettings Usual => Ref.To<BattleSceneSettings>(Folder + "meadow");

    [Tree("SkillBG")]
    private static IEnumerable<(string Name, GameObject Tree)> All()
    {
        foreach (string name in (string[])["steps", "vault", "quay", "meadow"]) yield return (name, Stage(Apart, 1));
        yield return (Large, Stage(LargeApart, LargeRoom));
    }

    private static GameObject Stage(float apart, float room)
    {
        var stage = new GameObject("Stage").Add<BattleSceneSettings>();
        stage.Room = room;
        (stage.PlayerStart2, stage.PlayerStart1) = (Mark("User", 0), Mark("Target", apart));
        return stage.GameObject;

        Transform Mark(string name, float along)
        {
            var mark = new GameObject(name).At(along, 0, 0, 0).Transform;
            mark.SetParent(stage.Transform, keepWorld: false);
            return mark;
        }
    }

    /// <summary>Each ground, laid so that users stand on a level place of it that nothing hides.</summary>
    [Tree("SkillBG/Grounds")]
    private static IEnumerable<(string Name, GameObject Tree)> AllGrounds() => Grounds.All().Where(static ground => File.Exists(Path.Combine(Paths.Data, "Resources", "LocalMaps", ground.Name + ".json"))).Select(static ground =>
    {
        var map = Maps.Map(ground.Name, ground.Tree);
        Objects.DestroyNow(map.Get<TacticsSceneCamera>());
        Objects.DestroyNow(map.Get<TacticsSceneSettings>());
        map.Transform.LocalPosition = -StagePlaces.Find(ground.Name);
        return (ground.Name, map);
    });

    [Tree(Eye)]
    private static GameObject LookOn()
    {
        var eye = new GameObject("Eye").Transform;
        (eye.Position, eye.Rotation) = Still.Pose;
        return eye.GameObject;
    }
}
