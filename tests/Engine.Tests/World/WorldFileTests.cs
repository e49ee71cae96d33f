/*
 * Tests the file formats for meshes, clips and materials by writing an object to bytes, reading it
 * back and comparing the two. One test goes further and loads a whole tree of objects from
 * temporary files, whose parts must find their meshes, materials and clips by name. The last one
 * makes sure that damaged input ends in an exception of the expected kind and not in a half-read
 * object.
 */
namespace Engine.Tests;

public class WorldFileTests : EngineTest
{
    [Fact]
    public void Meshes_come_back_as_they_were_up_to_rounding()
    {
        var mesh = new Mesh
        {
            Vertices = [new(-1, 0, 5), new(0.3f, 2, 5), new(1, 0.7f, 5)],
            Normals = [Vector3.UnitY, Vector3.Normalize(new(1, 1, -1)), -Vector3.UnitX],
            Uv = [new(0, 1), new(7.25f, 0), new(1, 1)],
            Colors = [new(1, 2, 3), new(4, 5, 6, 7), default],
            Finishes = [new(FinishKind.Hair), new(FinishKind.Metal, 0.5f, 0.125f, new(9, 8, 7)), default],
            Weights = [new(1, 2, 0, 0, new(0.8f, 0.2f, 0, 0)), new(3, 0, 0, 0, new(1, 0, 0, 0)), new(0, 1, 2, 3, new(0.25f))],
            BindPoses = [Matrix4x4.CreateTranslation(1, 2, 3)],
            SubMeshCount = 2,
        };
        mesh.SetTriangles([0, 1, 2]);
        // The reversed order tells this part from the first, so mixing up the two would show
        // below.
        mesh.SetTriangles([2, 1, 0], 1);

        var read = MeshFile.Read(MeshFile.Write(mesh));

        // Vertices and normals may be off by a little under 0.0002 and the weight by 0.01, which
        // leaves the format room to round; texture coordinates, colours and bind poses must match
        // exactly.
        Assert.Equal(mesh.Vertices, read.Vertices, Near);
        Assert.Equal(mesh.Normals, read.Normals, Near);
        Assert.Equal(mesh.Uv, read.Uv);
        Assert.Equal(mesh.Colors, read.Colors);
        Assert.Equal((FinishKind.Metal, 0.125f, new Color32(9, 8, 7)), (read.Finishes[1].Kind, read.Finishes[1].Trim, read.Finishes[1].TrimColor));
        Assert.Equal(0.8f, read.Weights[0].Weights.X, 0.01f);
        Assert.Equal(mesh.BindPoses, read.BindPoses);
        Assert.Equal([2, 1, 0], read.GetTriangles(1));

        static bool Near(Vector3 a, Vector3 b) => (a - b).Length() < 0.0002f;
    }

    [Fact]
    public void Clips_come_back_with_all_kinds_of_tracks()
    {
        // For these three times a position track needs nine values, x, y and z for each, and an
        // alpha track three.
        float[] times = [0, 0.5f, 1];
        var clip = new AnimationClip
        {
            Length = 1,
            Wrap = WrapMode.Loop,
            Calls = [new() { Time = 0.5f, Method = "Play", Argument = "bell" }],
            Tracks =
            [
                new PositionTrack { Path = "A/B", Times = times, Values = [0, 1, 2, 3, 4, 5, 6, 7, -8] },
                new AlphaTrack { Times = times, Values = [1, 1, 1] },
            ],
        };

        var read = ClipFile.Read(ClipFile.Write(clip));

        Assert.Equal((1, WrapMode.Loop, "bell"), (read.Length, read.Wrap, read.Calls[0].Argument));
        Assert.Equal("A/B", read.Tracks[0].Path);
        Assert.Equal(clip.Tracks[0].Values, read.Tracks[0].Values, (a, b) => MathF.Abs(a - b) < 0.0005f);
        // IsType accepts exactly this class, so the kind of a track must survive the file as well.
        Assert.Equal([1, 1, 1], Assert.IsType<AlphaTrack>(read.Tracks[1]).Values);
    }

    [Fact]
    public void Materials_come_back_with_values_and_switches()
    {
        var material = new Material(Shader.Find(Shader.Names.Figure)!) { Queue = 77 };
        material.SetColor("_fadeColor", Color.Red);
        material.SetKeyword("MODE_BLOOM", true);

        // The texture is written as a name that no file has; reading must go on and leave it null.
        var read = MaterialFile.Read(MaterialFile.Write(material, ("_MainTex", "no/such/picture")));

        Assert.Equal((77, "Character/Figure", Color.Red), (read.Queue, read.Shader.Name, read.GetColor("_fadeColor")));
        Assert.Equal(["MODE_BLOOM"], read.Keywords);
        Assert.Null(read.GetTexture("_MainTex"));
    }

    [Fact]
    public void Templates_find_their_meshes_materials_and_clips()
    {
        using var data = new TempData();
        var mesh = new Mesh { Vertices = [default, new(0, 0, 1), new(1, 0, 0)] };
        // In this order the triangle faces up, which the ray from above needs.
        mesh.SetTriangles([0, 1, 2]);
        data.Write("rock.mesh", MeshFile.Write(mesh));
        data.Write("stone.material", MaterialFile.Write(new Material(Shader.Find(Shader.Names.Map)!)));
        data.Write("roll.clip", ClipFile.Write(new() { Length = 2, Tracks = [new ScaleTrack { Times = [0], Values = [3, 3, 3] }] }));

        Application.IsPlaying = false;
        var authored = new GameObject("Rock");
        // These objects refer to files by name: "rock" to rock.mesh, "stone" to stone.material and
        // "roll" to roll.clip. Loading the tree must bring in what the files hold.
        authored.Add<MeshFilter>().Mesh = authored.Add<MeshCollider>().Mesh = StandIns.Make<Mesh>("rock");
        authored.Add<MeshRenderer>().SharedMaterial = StandIns.Make<Material>("stone");
        authored.Add<ClipPlayer>().Add(StandIns.Make<AnimationClip>("roll"), "roll");
        data.Write("Rock.tree", authored);
        // The tree was put together and written with this off; loading and copying happen with it
        // on.
        Application.IsPlaying = true;
        var rock = Objects.Copy(Resources.Load<GameObject>("Rock")!);

        // The triangle covers the points whose x + z is at most 1, so (0.2, 0.2) is hit once the
        // collider has its mesh.
        Assert.True(Physics.Raycast(new(new(0.2f, 5, 0.2f), -Vector3.UnitY), out _));
        Assert.Equal(Shader.Names.Map, rock.Get<MeshRenderer>()!.Material!.Shader.Name);
        Assert.Equal(3, rock.Get<MeshFilter>()!.Mesh!.Vertices.Length);
        var player = rock.Get<ClipPlayer>()!;
        player.Play("roll");
        Frame();
        // The length 2 and the scale 3 are set in roll.clip alone, so they prove that the player
        // runs the loaded clip.
        Assert.Equal(2, player["roll"]!.Length);
        Assert.Equal(new(3), rock.Transform.LocalScale);
    }

    [Fact]
    public void Broken_files_are_refused()
    {
        var mesh = new Mesh { Vertices = [default, new(0, 1, 0), new(1, 0, 0)] };
        mesh.SetTriangles([0, 1, 2]);
        byte[] meshFile = MeshFile.Write(mesh), clipFile = ClipFile.Write(new() { Length = 1, Tracks = [new ScaleTrack { Times = [0], Values = [1, 1, 1] }] });
        // Cuts the file at each length from 0 to one byte short of the whole; every such piece
        // must be refused.
        for (int length = 0; length < meshFile.Length; length++) Refused(() => MeshFile.Read(meshFile[..length]));
        for (int length = 0; length < clipFile.Length; length++) Refused(() => ClipFile.Read(clipFile[..length]));
        // Complete, but of the other kind, so the reader must tell the kinds apart.
        Refused(() => MeshFile.Read(clipFile));

        // Without an exception Record gives null, which fails here, as does another type such as
        // IndexOutOfRangeException. Running past the end of a stream passes, since
        // EndOfStreamException is an IOException.
        static void Refused(Action read) =>
            Assert.True(Record.Exception(read) is InvalidDataException or IOException);
    }
}
