/*
 * Builds the Hill scene out of people, a creature, the meadow and a camera. Scene puts them
 * together, and Patrol writes the clip that Scene refers to as Gallery/patrol, so the two paths
 * must agree. Models stand at the height Way, which the patrol shares.
 */
namespace Content.World;

/// <summary>A meadow with some of the crew at work: walking, watching and fighting.</summary>
internal static class Hill
{
    private const float Way = 0.5f; // the flat way across the meadow

    [Scene("Hill")]
    private static GameObject[] Scene()
    {
        var runner = new GameObject("Runner", typeof(ClipPlayer));
        // This clip moves the runner, while renn's own player moves the limbs. Hanging below the
        // runner, renn is carried along.
        runner.Get<ClipPlayer>()!.Clip = Ref.To<AnimationClip>("Gallery/patrol");
        var renn = People.Person("renn", "setter", "trowel");
        renn.Transform.SetParent(runner.Transform, keepWorld: false);
        renn.Plays("CHM/renn_setter_runfield0");

        // She and the hog stand one apart on the same line, turned opposite ways. Nobody stands at
        // a Z of 3.5, where the runner passes.
        var elspeth = People.Person("elspeth", "gatewarden", "sword", "gate").At(4.5f, Way, 2.5f, 90);
        elspeth.Plays("CHM/elspeth_gatewarden_idlefield0", "CHM/elspeth_atk_slash0");
        var orin = People.Person("orin", "mapreader", left: "book").At(2.5f, Way, 2.5f, 90);
        orin.Plays("CHM/orin_mapreader_idlefield0", "CHM/orin_atk_book0");
        var suzu = People.Person("suzu", "nightpost", "knife", "knife").At(6.5f, Way, 4.5f, 215);
        suzu.Plays("CHM/suzu_nightpost_idlefield0", "CHM/suzu_cheer0");
        var hog = Models.Body("CH/BODY/Creatures/thistlehog").At(5.5f, Way, 2.5f, 270);
        hog.Plays("CHM/thistlehog_none_idlefield0", "CHM/thistlehog_cmn_damage0");

        return [Camera(), Grounds.Ground("meadow"), runner, elspeth, orin, suzu, hog];
    }

    /// <summary>Back and forth along the way, with a turn at each end.</summary>
    [File("Gallery/patrol.clip")]
    private static byte[] Patrol() => People.Patrol(new(0.6f, Way, 3.5f), new(7.4f, Way, 3.5f), seconds: 2.6f);

    private static GameObject Camera()
    {
        var camera = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.FieldOfView = 23;
        camera.Near = 1;
        camera.Far = 60;
        camera.Background = Color.FromRgb(0xA8D4F5);
        camera.Transform.Rotation = Angles.Euler(32, -45, 0);
        // Steps back 22 from the point to look at, against the direction of view. The rotation
        // must be set before, because Forward follows from it.
        camera.Transform.Position = new Vector3(4, -0.2f, 4) - camera.Transform.Forward * 22;
        return camera!;
    }
}
