/*
 * Times frames of a made-up battle without a real graphics card. Run puts a DroppingCard in the
 * place of the present card, builds map, camera and units under one top object, and then measures
 * a step that poses each unit, sets it on the ground and runs the game loop. The card counts draws
 * and frames in the meantime. At the end the top object is destroyed with all that hangs on it,
 * and the earlier card is put back.
 */
namespace Bench;

/// <summary>A battle's worth of world: units that blend two clips, stand on the ground and throw shadows, with drawing dropped.</summary>
internal static class WorldBench
{
    private const int Side = 20, Units = 40, Bones = 24;

    public static void Run()
    {
        var before = GraphicsCard.Present;
        var card = new DroppingCard();
        GraphicsCard.Present = card;
        var top = new GameObject("World").Transform;
        MakeMap(top);
        var camera = new GameObject("Camera").Add<Camera>();
        camera.Transform.SetParent(top);
        camera.Transform.Position = new(Side / 2f, 18, -8);
        camera.Transform.Rotation = Angles.Euler(45, 0, 0);
        var (body, idle, run) = (MakeBody(), MakeClip("idle", 1), MakeClip("run", 2));
        var units = new ClipPlayer[Units];
        // Sets the units in rows of eight, 2 apart across and 3 apart in depth. The last one, 39,
        // stands at 16.5 and 14.5, so all of them have a cell of the 20 x 20 map below them.
        for (int i = 0; i < Units; i++) units[i] = MakeUnit(top, body, idle, run, new(i % 8 * 2 + 2.5f, 0, i / 8 * 3 + 2.5f));

        Measure.Time($"{Units} units on a {Side} x {Side} map", 8, 300, () =>
        {
            foreach (var unit in units)
            {
                // Both clips are one second long, so the remainder by 1 makes them loop. Equal
                // weights keep both in the blend, so neither can be skipped.
                foreach (var state in unit) (state.Time, state.Weight, state.Enabled) = (Clock.Now % 1, 0.5f, true);
                unit.Sample();
                var place = unit.Transform.Position;
                // Starts at 50, well above the highest cell at 1, and looks straight down. Unit 1
                // at 4.5 and 2.5 is over cell 2 * 20 + 4 = 44, whose height is 44 % 3 * 0.5 = 1,
                // so it is lifted to 1.
                if (Physics.Raycast(new(place with { Y = 50 }, -Vector3.UnitY), out var ground)) unit.Transform.Position = ground.Point;
            }
            GameLoop.Step(1 / 60.0);
        });
        // Whole-number division; the Max guards against dividing by zero if no frame was ended.
        Console.WriteLine($"  {card.Draws / Math.Max(1, card.Frames)} draws a frame");
        Objects.DestroyNow(top.GameObject);
        GraphicsCard.Present = before;
    }

    private static void MakeMap(Transform top)
    {
        var material = new Material(Shader.Find(Shader.Names.Map)!);
        // One square, 1 x 1, shared by the 400 cells for drawing and for collision. Both triangles
        // run round in the same sense, so they face the same way.
        var tile = new Mesh { Vertices = [new(0, 0, 0), new(0, 0, 1), new(1, 0, 1), new(1, 0, 0)] };
        tile.SetTriangles([0, 1, 2, 0, 2, 3]);
        for (int i = 0; i < Side * Side; i++)
        {
            var cell = new GameObject("Cell") { Layer = LayerNames.IndexOf("BG") };
            cell.Transform.SetParent(top);
            // Heights go 0, 0.5, 1 and over again, so neighbours in a row differ and the rays meet
            // uneven ground.
            cell.Transform.Position = new(i % Side, i % 3 * 0.5f, i / Side);
            cell.Add<MeshFilter>().Mesh = tile;
            cell.Add<MeshRenderer>().SharedMaterial = material;
            cell.Add<MeshCollider>().Mesh = tile;
        }
    }

    private static ClipPlayer MakeUnit(Transform top, Mesh body, AnimationClip idle, AnimationClip run, Vector3 at)
    {
        var unit = new GameObject("Unit").Add<ClipPlayer>();
        unit.Transform.SetParent(top);
        unit.Transform.Position = at;
        unit.Add(idle, "idle");
        unit.Add(run, "run");
        var bones = new Transform[Bones];
        for (int i = 0; i < Bones; i++)
        {
            bones[i] = new GameObject($"Bone {i}").Transform;
            // Makes a binary tree: bone 5 hangs on bone 2, and that on bone 0. A parent's number
            // is lower than its child's, so it exists already. Bone 0 needs its own case, since (0
            // - 1) / 2 is 0 and it would become its own parent. Names and tree must agree with
            // PathOf in MakeClip.
            bones[i].SetParent(i == 0 ? unit.Transform : bones[(i - 1) / 2], false);
        }
        var skin = new GameObject("Skin").Add<SkinnedMeshRenderer>();
        skin.Transform.SetParent(unit.Transform, false);
        (skin.Mesh, skin.Bones) = (body, bones);
        skin.SharedMaterial = new Material(Shader.Find(Shader.Names.Figure)!);
        var shadow = new GameObject("Shadow").Add<Projector>();
        shadow.Transform.SetParent(unit.Transform, false);
        shadow.Transform.LocalPosition = Vector3.UnitY;
        shadow.Transform.LocalRotation = Angles.Euler(90, 0, 0);
        shadow.Material = new Material(Shader.Find(Shader.Names.BlobShadow)!);
        return unit;
    }

    private static Mesh MakeBody()
    {
        var mesh = new Mesh { Vertices = [default, Vector3.UnitY, Vector3.UnitX], BindPoses = new Matrix4x4[Bones] };
        // A new matrix is all zeros and not the identity, so the poses have to be filled in, one
        // for each bone.
        Array.Fill(mesh.BindPoses, Matrix4x4.Identity);
        mesh.SetTriangles([0, 1, 2]);
        return mesh;
    }

    private static AnimationClip MakeClip(string name, int seed)
    {
        // The fixed seed gives the same turns on every run, so that runs can be compared, while
        // the two clips differ from each other.
        var random = new Random(seed);
        float[] times = [.. Enumerable.Range(0, 31).Select(i => i / 30f)];
        var tracks = new List<Track>();
        for (int i = 0; i < Bones; i++)
        {
            string path = PathOf(i);
            // Four numbers for each of the 31 keys, 124 in all; the positions below have three for
            // each key, 93 in all.
            float[] turns = [.. times.SelectMany(_ => (float[])[random.NextSingle(), random.NextSingle(), random.NextSingle(), 1])];
            tracks.Add(new RotationTrack { Path = path, Times = times, Values = turns });
            tracks.Add(new PositionTrack { Path = path, Times = times, Values = [.. times.SelectMany(_ => (float[])[0, 0.1f, 0])] });
        }
        return new() { Name = name, Length = 1, Tracks = [.. tracks] };

        // Spells the way from the unit down to a bone, as MakeUnit hangs them: 5 gives "Bone
        // 0/Bone 2/Bone 5".
        static string PathOf(int bone) => bone == 0 ? "Bone 0" : $"{PathOf((bone - 1) / 2)}/Bone {bone}";
    }

    private sealed class DroppingCard : GraphicsCard
    {
        public int Draws { get; private set; }
        public int Frames { get; private set; }

        public override void Target(RenderTexture? color, RenderTexture? depth)
        {
        }

        public override void Viewport(Rect part)
        {
        }

        public override void Clear(bool color, bool depth, Color background)
        {
        }

        public override void Look(in CameraView view)
        {
        }

        public override void Load(Mesh mesh)
        {
        }

        public override void Draw(in DrawCall call) => Draws++;

        public override void Copy(Texture source, Material? material)
        {
        }

        public override void End() => Frames++;

        /// <summary>
        /// Gives as many pixels as were asked for, all of them default, so a caller can index the
        /// result as usual.
        /// </summary>
        public override Color32[] Read(RenderTexture? from, int x, int y, int width, int height) => new Color32[width * height];

        public override byte[] MakeJpeg(Texture2D picture, int quality) => [];
    }
}
