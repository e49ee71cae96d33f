using Content.World;

namespace Content.Home;

/// <summary>What moves in the town: people about their business, and the kiln's smoke.</summary>
internal static class Townsfolk
{
    private const string Neighbour = "TOWN_NEIGHBOUR";
    private const int Puffs = 6;
    private const float Rising = 6; // seconds

    public static IEnumerable<GameObject> All()
    {
        var wick = People.Person("wick", "sparksmith");
        wick.Plays("CHM/wick_sparksmith_runfield0");
        wick.Get<Animator>()!.Speed = 0.7f;
        yield return Carried("Errand", wick, "Home/errand");

        var bramm = People.Person("bramm", "hewer", "axe").At(14.2f, 0, 2.9f, 200);
        bramm.Add<UIProjector>().UIObjectID = Neighbour;
        bramm.Plays("CHM/bramm_hewer_idlefield0", "CHM/bramm_hewer_idlefield0", "CHM/bramm_cheer0");
        yield return bramm;
        var pell = People.Person("pell", "lamplighter", "lantern").At(7.1f, 0, 1.4f, 140);
        pell.Plays("CHM/pell_lamplighter_idlefield0");
        yield return pell;

        for (int i = 0; i < Puffs; i++)
        {
            var puff = new GameObject("Puff");
            puff.Add<MeshFilter>().Mesh = Ref.To<Mesh>("Maps/puff");
            puff.Add<MeshRenderer>().SharedMaterial = Ref.To<Material>("Maps/things");
            yield return Carried("Smoke", puff, "Home/Smoke/" + i);
        }
    }

    /// <summary>Whoever taps Bramm hears what he has to say.</summary>
    public static void Chat(GameObject town, Image view)
    {
        var area = Ui.TapArea(view).Named("Bramm").Place(Align.MiddleCenter, 0, 0, 130, 190).Id(Neighbour);
        string script = Story.Screenplay.Find("qe_st_01_01_between_2d");
        var scene = town.Node<FlowNode_PlayEventScript>(n => n.ScriptID = script);
        area.Heard(town.Transform, "TOWN_CHAT").Link(town.Node<FlowNode_ExecuteScript>(n => n.ScriptName = script)).Link(scene).Link(town.Node<FlowNode_Fade>(), "Fade In");
        scene.Link(town.Node<FlowNode_PlayBGM>(static n => n.Type = FlowNode_PlayBGM.EType.HOME_BGM));
    }

    private static GameObject Carried(string name, GameObject load, string way)
    {
        var carrier = new GameObject(name);
        carrier.Add<ClipPlayer>().Clip = Ref.To<AnimationClip>(way);
        load.Transform.SetParent(carrier.Transform, keepWorld: false);
        return carrier;
    }

    /// <summary>Along the street and back, with a turn at each end.</summary>
    [File("Home/errand.clip")]
    private static byte[] Errand() => People.Patrol(new(3.6f, 0, 4.3f), new(16.4f, 0, 4.3f), seconds: 11);

    /// <summary>Each puff takes the same way, a little after the one before.</summary>
    [File("Home/Smoke")]
    private static IEnumerable<(string Name, byte[] Bytes)> Smoke() => Enumerable.Range(0, Puffs).Select(static puff =>
    {
        const int steps = Puffs * 12;
        float[] times = [.. Enumerable.Range(0, steps + 1).Select(static step => step * Rising / steps)];
        float[] ages = [.. Enumerable.Range(0, steps + 1).Select(step => (step + puff * steps / Puffs) % steps / (steps - 1f))];
        return (puff + ".clip", ClipFile.Write(new AnimationClip
        {
            Length = Rising,
            Wrap = WrapMode.Loop,
            Tracks =
            [
                new PositionTrack { Times = times, Values = [.. ages.SelectMany(static age => new[] { 14.5f + age * age * 0.8f, 2.05f + age * 1.5f, 5.5f })] },
                new ScaleTrack { Times = times, Values = [.. ages.SelectMany(static age => Enumerable.Repeat(MathF.Sqrt(age) * Math.Min(1, (1 - age) * 4), 3))] },
            ],
        }));
    });
}
