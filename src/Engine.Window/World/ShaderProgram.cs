/*
 * Compiles shader programs from embedded sources, finds their uniforms by reading the source text,
 * and sends values to the card. Of compiles a name once and caches the result; the constructor
 * joins the sources, and Add sorts each uniform the card knows into one of four groups, which
 * decide who sets it. For a draw, Use comes first, because values go to the active program; then
 * come Set and SetTexture for the engine's own uniforms, Apply for the material, and Light after
 * Apply, which would overwrite it.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine.Window;

/// <summary>
/// A program on the card. Its source says which values it takes: what begins with "_" comes from materials, capitals are
/// switches, and "u" stands before what the card itself sets. A value after "=" counts when nobody sets one.
/// </summary>
internal sealed unsafe partial class ShaderProgram
{
    private const string Plainest = "flat";

    /// <summary>
    /// Keyed by the name asked for, so several names that failed can share the plainest program,
    /// and none is compiled again.
    /// </summary>
    private static readonly Dictionary<string, ShaderProgram> Loaded = [];

    private readonly uint id;
    private readonly Dictionary<string, Uniform> own = [];
    private readonly List<Uniform> values = [], switches = [], textures = [];

    private ShaderProgram(string name)
    {
        bool screen = name.StartsWith("pass/", StringComparison.Ordinal);
        string vertex = Source(screen ? "screen.vert" : "mesh.vert"), fragment = Source(name + ".frag");
        // GLSL wants the version before all other code, so it is put in front here, and neither
        // the sources nor their includes may carry one.
        var shader = Raylib.LoadShaderFromMemory("#version 330\n" + vertex, "#version 330\n" + fragment);
        // When compiling fails, raylib hands back its default shader instead of an error, so the
        // ids are compared.
        if (shader.Id == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException($"The shader {name} does not compile; the log says where.");
        id = shader.Id;
        // Includes are resolved by now, so their uniforms are found too. A declaration counts only
        // if it starts its line.
        foreach (Match line in UniformLine().Matches(vertex + fragment))
            foreach (string part in SplitNames(line.Groups[2].Value)) Add(line.Groups[1].Value, part);
    }

    /// <summary>The program of a file; compiled at first use. A card that refuses it gets the plainest one instead.</summary>
    public static ShaderProgram Of(string name)
    {
        if (Loaded.TryGetValue(name, out var program)) return program;
        try
        {
            program = new(name);
        }
        catch (InvalidOperationException e) when (name != Plainest)
        {
            // A missing source ends up here as well as a failed compile. If the plainest shader
            // itself fails, the filter lets the exception out; otherwise Of would call itself
            // without end.
            EngineLog.Exception(e);
            program = Of(Plainest);
        }
        // Compiling can leave no program active (see Add), so call Use after Of, not before.
        return Loaded[name] = program;
    }

    public static bool IsLoaded(string name) => Loaded.ContainsKey(name);

    public void Use() => Rlgl.EnableShader(id);

    public void Set(string name, float value) => Set(name, new Vector4(value));

    public void Set(string name, Vector4 value)
    {
        // A name this program doesn't have is ignored, so callers may set values that only some
        // programs take.
        if (own.TryGetValue(name, out var uniform)) Write(uniform, value);
    }

    public void Set(string name, in Matrix4x4 value)
    {
        // System.Numerics keeps the translation in the fourth row, raylib in the fourth column,
        // hence the transpose.
        if (own.TryGetValue(name, out var uniform)) Rlgl.SetUniformMatrix(uniform.Place, Matrix4x4.Transpose(value));
    }

    public void Set(string name, ReadOnlySpan<Vector4> rows)
    {
        if (own.TryGetValue(name, out var uniform)) Write(uniform, rows);
    }

    public void SetTexture(string name, uint texture)
    {
        if (own.TryGetValue(name, out var uniform)) Bind(uniform, texture);
    }

    /// <summary>Lays a picture of baked light over what the material says.</summary>
    public void Light(Texture picture, Vector4 place)
    {
        // Programs without a light map are left alone. One that has it must also use _Lightmap_ST,
        // which is taken as found below.
        if (textures.Find(static t => t.Name == "_Lightmap") is not { } map) return;
        Bind(map, CardTextures.Of(picture));
        Write(values.Find(static v => v.Name == "_Lightmap_ST")!, place);
    }

    /// <summary>Hands over what a material and those above and below it say.</summary>
    public void Apply(Material material, MaterialValues? over)
    {
        foreach (var uniform in switches)
        {
            // A switch is on if either the material or the global keywords name it; the shader
            // sees 1 or 0.
            bool on = material.HasKeyword(uniform.Name) || Shader.GlobalKeywords.Contains(uniform.Name);
            Write(uniform, on ? Vector4.One : default);
        }
        foreach (var uniform in values)
        {
            if (uniform.Count > 1)
            {
                // A list longer than the array is cut: 20 rows for an array of 8 send the first 8.
                // If no source has the list, nothing is sent and the card keeps its rows.
                if (List(material, over, uniform.Name) is { } list) Write(uniform, list.AsSpan(0, Math.Min(list.Length, uniform.Count)));
                continue;
            }
            // The override wins over the material, the material over the globals, and these over
            // the default. The default has to be sent too, since the program still holds what the
            // last material wrote.
            if (over is null || !over.Vectors.TryGetValue(uniform.Name, out var value))
                if (!material.Values.Vectors.TryGetValue(uniform.Name, out value) && !Shader.Globals.Vectors.TryGetValue(uniform.Name, out value))
                    value = uniform.Default;
            Write(uniform, value);
        }
        foreach (var uniform in textures) Bind(uniform, CardTextures.Of(Texture(material, over, uniform.Name)));
    }

    private static Texture? Texture(Material material, MaterialValues? over, string name)
    {
        // An entry wins even when it holds null; the material and the globals are then not asked.
        if (over is not null && over.Textures.TryGetValue(name, out var texture)) return texture;
        return material.Values.Textures.TryGetValue(name, out texture) ? texture : Shader.Globals.Textures.GetValueOrDefault(name);
    }

    private static Vector4[]? List(Material material, MaterialValues? over, string name)
    {
        if (over is not null && over.Lists.TryGetValue(name, out var list)) return list;
        return material.Values.Lists.TryGetValue(name, out list) ? list : Shader.Globals.Lists.GetValueOrDefault(name);
    }

    private static void Write(Uniform uniform, Vector4 value)
    {
        // The card keeps uniform values per program, so an unchanged one needs no call. This holds
        // only while such uniforms are written through here.
        if (uniform.Known && uniform.Last == value) return;
        (uniform.Known, uniform.Last) = (true, value);
        Rlgl.SetUniform(uniform.Place, &value, (int)uniform.Type, 1);
    }

    private static void Write(Uniform uniform, ReadOnlySpan<Vector4> rows)
    {
        // Rows go out at each call, without a comparison, and as vec4 whatever type was declared.
        fixed (Vector4* first = rows) Rlgl.SetUniform(uniform.Place, first, (int)ShaderUniformDataType.Vec4, rows.Length);
    }

    private static void Bind(Uniform uniform, uint texture)
    {
        // The slot is the one Add told the sampler, so only the texture behind it changes here.
        Rlgl.ActiveTextureSlot(uniform.Slot);
        Rlgl.EnableTexture(texture);
        // The next texture may have to be uploaded first, which empties whichever slot is active.
        const int spareSlot = 15;
        Rlgl.ActiveTextureSlot(spareSlot);
    }

    // Splits "a, b = vec4(1, 2)" at the commas outside of brackets.
    private static IEnumerable<string> SplitNames(string text)
    {
        int depth = 0, from = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '(') depth++;
            if (text[i] == ')') depth--;
            // For "a, b = vec4(1, 2)" the second comma is met at depth 1 and skipped, which leaves
            // "a" and " b = vec4(1, 2)". UniformName passes over the leading space.
            if (text[i] != ',' || depth > 0) continue;
            yield return text[from..i];
            from = i + 1;
        }
        yield return text[from..];
    }

    private static string Source(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream("Shaders/" + file)
            ?? throw new InvalidOperationException($"There is no shader file {file}.");
        using var reader = new StreamReader(stream);
        // Each include line is replaced by that file's text, whose own includes are resolved the
        // same way. Files must not include each other in a circle, as nothing would end it.
        return IncludeLine().Replace(reader.ReadToEnd(), m => Source(m.Groups[1].Value));
    }

    private void Add(string type, string text)
    {
        var match = UniformName().Match(text);
        string name = match.Groups[1].Value;
        int count = match.Groups[2].Success ? int.Parse(match.Groups[2].Value, CultureInfo.InvariantCulture) : 1;
        int place;
        // An array is looked up by its first element, and the name needs a closing zero because
        // the card's interface takes C strings.
        fixed (byte* bytes = Encoding.ASCII.GetBytes((count > 1 ? name + "[0]" : name) + "\0")) place = Rlgl.GetLocationUniform(id, (sbyte*)bytes);
        // The compiler drops uniforms that don't affect the output; they have no place and are
        // left out.
        if (place < 0) return;
        var uniform = new Uniform
        {
            Name = name,
            Place = place,
            Count = count,
            Type = type switch
            {
                "float" => ShaderUniformDataType.Float,
                "vec2" => ShaderUniformDataType.Vec2,
                "vec3" => ShaderUniformDataType.Vec3,
                _ => ShaderUniformDataType.Vec4,
            },
            Default = Number(match.Groups[3].Value),
        };
        if (type == "sampler2D")
        {
            // Samplers of both groups share one count: with two in textures and one in own, the
            // next gets slot 3. Slot 15 must stay free for Bind.
            uniform.Slot = textures.Count + own.Values.Count(u => u.Slot >= 0);
            int slot = uniform.Slot;
            // A sampler's slot is set once, and that works only on the active program.
            Rlgl.EnableShader(id);
            Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
            Rlgl.DisableShader();
        }
        // The order matters: a sampler starting with "u" belongs to the engine, and one starting
        // with "_" must not land among the vectors.
        if (name[0] == 'u') own[name] = uniform;
        else if (type == "sampler2D") textures.Add(uniform);
        else if (name[0] == '_') values.Add(uniform);
        else switches.Add(uniform);
    }

    private static Vector4 Number(string text)
    {
        // "0.5" fills all four parts, "(1, 2)" becomes 1, 2, 0, 0, and no text gives zeros.
        var numbers = NumberText().Matches(text).Select(m => float.Parse(m.Value, CultureInfo.InvariantCulture)).ToArray();
        return numbers.Length switch
        {
            0 => default,
            1 => new(numbers[0]),
            _ => new(numbers[0], numbers[1], numbers.ElementAtOrDefault(2), numbers.ElementAtOrDefault(3)),
        };
    }

    [GeneratedRegex(@"^uniform (\w+) ([^;]+);", RegexOptions.Multiline)]
    private static partial Regex UniformLine();

    /// <summary>
    /// The "vec4" before a default stays outside the third group, or Number would read its 4 as a
    /// value.
    /// </summary>
    [GeneratedRegex(@"(\w+)(?:\[(\d+)\])?(?:\s*=\s*(?:vec\d)?(.+))?$")]
    private static partial Regex UniformName();

    [GeneratedRegex(@"-?(\d+\.?\d*|\.\d+)")]
    private static partial Regex NumberText();

    [GeneratedRegex("^#include \"(.+)\"$", RegexOptions.Multiline)]
    private static partial Regex IncludeLine();

    private sealed class Uniform
    {
        public required string Name;
        public required int Place;
        public required int Count;
        public required ShaderUniformDataType Type;
        public required Vector4 Default;
        public int Slot = -1;
        /// <summary>
        /// False until the first Write, so that a first value of zero is sent although it equals
        /// Last.
        /// </summary>
        public bool Known;
        public Vector4 Last;
    }
}
