using Content.World;

namespace Content.Home;

/// <summary>What moves in the town: people about their business, and the kiln's smoke.</summary>
internal sealed class Townsfolk
{
    private const string NeighbourPlace = "TOWN_NEIGHBOUR";
    private const int Puffs = 6;
    private const float Rising = 6; // seconds

    private static readonly Role Wick = new("wick", "sparksmith"), Pell = new("pell", "lamplighter", "lantern");

    /// <summary>Runs along the street and back.</summary>
    public required Role Runner { private get; init; }

    /// <summary>Stands about, and looks on.</summary>
    public required Role Idler { private get; init; }

    /// <summary>Has a word for the player, in that scene of the story.</summary>
    public required (Role Who, string Scene) Neighbour { private get; init; }

    public static Townsfolk Aldina() => new() { Runner = Wick, Idler = Pell, Neighbour = (new("bramm", "hewer", "axe"), "qe_st_01_01_between_2d") };

    public static Townsfolk Nordrein() => new() { Runner = Pell, Idler = Wick, Neighbour = (new("ingrit", "hewer", "axe"), "qe_st_04_01_between_2d") };

    public IEnumerable<GameObject> All()
    {
        var runner = Runner.Person();
        runner.Plays(Runner.Clip("runfield0"));
        runner.Get<Animator>()!.Speed = 0.7f;
        yield return Carried("Errand", runner, "Home/errand");

        var neighbour = Neighbour.Who.Person().At(14.2f, 0, 2.9f, 200);
        neighbour.Add<UIProjector>().UIObjectID = NeighbourPlace;
        string waits = Neighbour.Who.Clip("idlefield0");
        neighbour.Plays(waits, waits, $"CHM/{Neighbour.Who.Id}_cheer0");
        yield return neighbour;
        var idler = Idler.Person().At(8.1f, 0, 2.9f, 150);
        idler.Plays(Idler.Clip("idlefield0"));
        yield return idler;

        for (int i = 0; i < Puffs; i++)
        {
            var puff = new GameObject("Puff");
            puff.Add<MeshFilter>().Mesh = Ref.To<Mesh>("Maps/puff");
            puff.Add<MeshRenderer>().SharedMaterial = Ref.To<Material>("Maps/things");
            yield return Carried("Smoke", puff, "Home/Smoke/" + i);
        }
    }

    /// <summary>Whoever taps the neighbour hears what is to be said.</summary>
    public void Chat(GameObject town, Image view)
    {
        var area = Ui.TapArea(view).Named("Neighbour").Place(Align.MiddleCenter, 0, 0, 130, 190).Id(NeighbourPlace);
        string script = Story.Screenplay.Find(Neighbour.Scene);
        var play = town.Node<FlowNode_PlayEventScript>(n => n.ScriptID = script);
        area.Heard(town.Transform, "TOWN_CHAT").Link(town.Node<FlowNode_ExecuteScript>(n => n.ScriptName = script)).Link(play).Link(town.Node<FlowNode_Fade>(), "Fade In");
        play.Link(town.Node<FlowNode_PlayBGM>(static n => n.Type = FlowNode_PlayBGM.EType.HOME_BGM));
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

    public readonly record struct Role(string Id, string Job, string Thing = "")
    {
        public GameObject Person() => People.Person(Id, Job, Thing);
        public string Clip(string motion) => $"CHM/{Id}_{Job}_{motion}";
    }
}
