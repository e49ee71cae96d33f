using Content.World;

namespace Content.Battle;

/// <summary>Where great skills show from nearby, for one who uses them and one who is hit. Each is a corner of a map.</summary>
internal static class Stages
{
    private const string Eye = "UI/Battle/CloseUpEye";

    /// <summary>How far user and target stand from each other.</summary>
    public const float Apart = 1.15f;

    /// <summary>How the camera looks at both while it stands still.</summary>
    public static readonly Flights.Stop Still = new(Apart / 2, 0.75f, 8, -14, 9);

    /// <summary>How the camera stands to the user.</summary>
    public static Transform Camera => Ref.To<Transform>(Eye);

    /// <summary>For skills that name no stage of their own.</summary>
    public static BattleSceneSettings Usual => Ref.To<BattleSceneSettings>("SkillBG/meadow");

    [Tree("SkillBG")]
    private static IEnumerable<(string Name, GameObject Tree)> All()
    {
        yield return ("steps", Corner("qe_st_01_03", new(4.3f, 0, 1.5f)));
        yield return ("vault", Corner("crypt", new(4.2f, 0, 1.5f)));
        yield return ("quay", Corner("harbour", new(4.3f, 0.5f, 1.5f)));
        yield return ("meadow", Corner("meadow", new(5.2f, 0, 1.5f)));
    }

    private static GameObject Corner(string ground, Vector3 place)
    {
        var stage = new GameObject(ground).Add<BattleSceneSettings>();
        var map = Maps.Map(ground, Grounds.Ground(ground)).Transform;
        while (map.ChildCount > 0) map.Child(0).SetParent(stage.Transform, keepWorld: false);
        stage.PlayerStart2 = Mark("User", place);
        stage.PlayerStart1 = Mark("Target", place + Vector3.UnitX * Apart);
        return stage.GameObject;

        Transform Mark(string name, Vector3 at)
        {
            var mark = new GameObject(name).At(at.X, at.Y, at.Z, 0).Transform;
            mark.SetParent(stage.Transform, keepWorld: false);
            return mark;
        }
    }

    [Tree(Eye)]
    private static GameObject LookOn()
    {
        var eye = new GameObject("Eye").Transform;
        (eye.Position, eye.Rotation) = Still.Pose;
        return eye.GameObject;
    }
}
