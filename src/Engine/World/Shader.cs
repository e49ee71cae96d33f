namespace Engine;

internal enum BlendKind
{
    Off,

    /// <summary>Over what is there, by alpha.</summary>
    Alpha,

    /// <summary>As light on top of what is there.</summary>
    Add,
}

/// <summary>
/// How surfaces are drawn. The programs themselves belong to the window; here a shader is its name, its tags and the way it
/// goes over the picture.
/// </summary>
public sealed class Shader : Asset
{
    private static readonly Dictionary<string, Shader> Known = [];

    static Shader()
    {
        Shaders.DefineAll();
        UiShaders.Define();
    }

    private Shader()
    {
    }

    /// <summary>Facts that loaders ask materials for, by name.</summary>
    public IReadOnlyDictionary<string, string> Tags { get; private init; } = new Dictionary<string, string>();

    /// <summary>The place in the order of drawing that materials start with.</summary>
    public int Queue { get; private init; }

    /// <summary>Values for all shaders whose materials say nothing else.</summary>
    public static MaterialValues Globals { get; } = new();

    /// <summary>Switches that are on for all materials.</summary>
    internal static HashSet<string> GlobalKeywords { get; } = [];

    /// <summary>The file of the program that colours it.</summary>
    internal string Program { get; init; } = "flat";
    internal BlendKind Blend { get; init; }
    internal bool TestsDepth { get; init; } = true;
    internal bool TwoSided { get; init; }

    /// <summary>Drawn a second time inside out and a little wider, in ink.</summary>
    internal bool Outlined { get; init; }

    /// <summary>How far it is drawn before things at the same place, as a share of the depth.</summary>
    internal float Lift { get; init; }

    /// <summary>Makes a shader known; later ones of the same name are ignored.</summary>
    public static Shader Define(string name, int queue = 2000, params (string Name, string Value)[] tags) =>
        Add(new() { Name = name, Queue = queue, Tags = tags.ToDictionary(t => t.Name, t => t.Value) });

    public static Shader? Find(string name) => Known.GetValueOrDefault(name);

    public static void SetGlobalKeyword(string keyword, bool on)
    {
        if (on) GlobalKeywords.Add(keyword);
        else GlobalKeywords.Remove(keyword);
    }

    internal static IEnumerable<Shader> All => Known.Values;

    private static Shader Add(Shader shader) => Known.TryGetValue(shader.Name, out var known) ? known : Known[shader.Name] = shader;

    /// <summary>The shaders that the engine brings.</summary>
    private static class Shaders
    {
        private const int Sky = 1000, Ground = 2000, Marks = 2020, Figures = 2100, Clear = 3000, Last = 4000;

        public static void DefineAll()
        {
            Add(new() { Name = Names.Figure, Queue = Figures, Program = "figure", Outlined = true, Tags = Tag("Character", "Bloom") });
            Add(new() { Name = Names.Map, Queue = Ground, Program = "map", Outlined = true });
            Add(new() { Name = Names.Sky, Queue = Sky, TestsDepth = false, TwoSided = true });
            Add(new() { Name = "BG/Grid", Queue = Marks, Program = "grid", Blend = BlendKind.Alpha, Lift = 0.0004f });
            Add(new() { Name = Names.BlobShadow, Queue = Marks + 10, Program = "shadow", Blend = BlendKind.Alpha, Lift = 0.0002f });
            Add(new() { Name = Names.Cursor, Queue = Marks + 20, Blend = BlendKind.Alpha, TwoSided = true, Lift = 0.0006f });
            foreach (var (name, blend) in new[] { (Names.AddParticle, BlendKind.Add), (Names.AlphaParticle, BlendKind.Alpha) })
            {
                var tags = blend == BlendKind.Alpha ? Tag("AlphaBlend") : Tag();
                Add(new() { Name = name, Queue = Clear, Blend = blend, TwoSided = true, Tags = tags });
                Add(new() { Name = name + " NoZTest (TwoSided)", Queue = Last, Blend = blend, TwoSided = true, TestsDepth = false, Tags = tags });
            }
            foreach (string pass in (string[])["BlitCopy", "BlitDodge", "BlurPass", "BloomPrePass", "UberPostEffect", "RadialBlur"])
                Add(new() { Name = Names.Pass + pass, Program = "pass/" + pass });
            foreach (string pass in (string[])["BlitAdd", "BlendX", "DilateErode", "BlitFunc", "GradientFill", "BGImage"])
                Add(new() { Name = Names.Pass + pass, Program = "pass/BlitCopy", Blend = pass == "BlitAdd" ? BlendKind.Add : BlendKind.Off });
        }

        private static Dictionary<string, string> Tag(params string[] names) => names.ToDictionary(n => n, _ => "1");
    }

    /// <summary>Names of shaders for whoever makes materials.</summary>
    public static class Names
    {
        /// <summary>Bodies, heads and what they hold.</summary>
        public const string Figure = "Character/Figure";

        /// <summary>The global value that says before whom maps open up; as many as their shader knows.</summary>
        public const string Openings = "_openings";

        /// <summary>Tiles, cliffs, trees and houses.</summary>
        public const string Map = "BG/Map";

        /// <summary>A picture behind everything.</summary>
        public const string Sky = "BG/Sky";

        /// <summary>For a <see cref="Projector"/>.</summary>
        public const string BlobShadow = "Character/BlobShadow";
        public const string Cursor = "Character/Cursor";
        public const string AddParticle = "Custom/Particle/UnlitAdd";
        public const string AlphaParticle = "Custom/Particle/UnlitAlpha";

        /// <summary>What the names of full-screen passes begin with.</summary>
        public const string Pass = "Custom/PostEffect/";
    }
}
