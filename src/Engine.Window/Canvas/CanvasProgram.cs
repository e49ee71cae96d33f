/*
 * Wraps a shader program that shares one corner stage between two pixel stages. The constructor
 * compiles it and looks up its uniforms once. Select must come before Set and before drawing,
 * since it puts the program in use and tells it the size of the picture area. Set is for the story
 * program, and fills in the face and the filters from a material and the global keywords.
 */
using System.Text;
using Raylib_cs;

namespace Engine.Window;

/// <summary>How the card colours canvas triangles: the plain way, and that for pictures of stories.</summary>
internal sealed class CanvasProgram
{
    /// <summary>
    /// Maps pixels to the card's range from -1 to 1: in an area 200 wide, 100 becomes 0. The
    /// locations 0 to 2 must match the attributes that CanvasSheet.Read sets.
    /// </summary>
    private const string Corner = """
        #version 330
        layout(location = 0) in vec2 place;
        layout(location = 1) in vec2 texturePlace;
        layout(location = 2) in vec4 tone;
        uniform vec2 area;
        out vec2 uv;
        out vec4 colour;
        void main()
        {
            uv = texturePlace;
            colour = tone;
            gl_Position = vec4(place / area * 2.0 - 1.0, 0.0, 1.0);
        }
        """;

    /// <summary>
    /// Both factors have their colours multiplied by alpha already, so the product does too, as the
    /// blend mode expects.
    /// </summary>
    private const string PlainPixel = """
        #version 330
        in vec2 uv;
        in vec4 colour;
        uniform sampler2D picture;
        out vec4 result;
        void main() { result = texture(picture, uv) * colour; }
        """;

    // "face" lies over the picture where its own coordinates are within the texture.
    private const string StoryPixel = """
        #version 330
        in vec2 uv;
        in vec4 colour;
        uniform sampler2D picture;
        uniform sampler2D face;
        uniform vec4 facePlace;
        uniform vec4 filters;
        out vec4 result;
        void main()
        {
            vec4 c = texture(picture, uv);
            vec2 f = facePlace.xy + uv * facePlace.zw;
            vec4 over = texture(face, f) * step(0.0, f.x) * step(0.0, f.y) * step(f.x, 1.0) * step(f.y, 1.0);
            c = over + c * (1.0 - over.a);
            float grey = dot(c.rgb, vec3(0.299, 0.587, 0.114));
            c.rgb = mix(c.rgb, vec3(grey), filters.x);
            c.rgb = mix(c.rgb, grey * vec3(1.08, 0.88, 0.66), filters.y);
            result = vec4(min(c.rgb, c.a), c.a) * colour;
        }
        """;

    /// <summary>
    /// Type codes for Rlgl.SetUniform; each must match the type that the shader declares.
    /// </summary>
    private const int Vector2Kind = 1, Vector4Kind = 3, IntegerKind = 4;

    private readonly uint id;
    /// <summary>
    /// Places of the uniforms. The plain program has no face, facePlace or filters, and OpenGL
    /// gives -1 for those.
    /// </summary>
    private readonly int area, picture, face, facePlace, filters;

    private CanvasProgram(string pixel)
    {
        id = Load(Corner, pixel);
        area = Find("area");
        picture = Find("picture");
        face = Find("face");
        facePlace = Find("facePlace");
        filters = Find("filters");
    }

    public static CanvasProgram Plain() => new(PlainPixel);

    public static CanvasProgram Story() => new(StoryPixel);

    public unsafe void Select()
    {
        Rlgl.EnableShader(id);
        var size = new Vector2(PictureArea.Width, PictureArea.Height);
        Rlgl.SetUniform(area, &size, Vector2Kind, 1);
    }

    /// <summary>Hands over a story material's face and the filters that are on.</summary>
    public unsafe void Set(Material material)
    {
        const int first = 0, second = 1;
        var values = material.Values;
        var texture = values.GetTexture("_FaceTex");
        // Without a face, the zero scale puts every pixel at (2, 2), outside the texture, so
        // nothing is laid over. With offset -0.5 and scale 2, the face covers the picture from
        // 0.25 to 0.75.
        var place = texture is null ? new Vector4(2, 2, 0, 0) : new Vector4(
            values.GetFloat("_OffsetX"), values.GetFloat("_OffsetY"), values.GetFloat("_ScaleX"), values.GetFloat("_ScaleY"));
        // The first part mixes towards grey, the second towards sepia. Sepia can lift red to 1.08
        // times the grey, so the shader caps colours at alpha.
        var on = new Vector4(On(UiShaders.Monochrome), On(UiShaders.Sepia), 0, 0);
        Rlgl.SetUniform(facePlace, &place, Vector4Kind, 1);
        Rlgl.SetUniform(filters, &on, Vector4Kind, 1);
        int slot = second;
        Rlgl.SetUniform(face, &slot, IntegerKind, 1);
        // A sampler takes the number of a slot, not that of a texture.
        slot = first;
        Rlgl.SetUniform(picture, &slot, IntegerKind, 1);
        Rlgl.ActiveTextureSlot(second);
        Rlgl.EnableTexture(CardTextures.Of(texture));
        // The caller binds the picture next and relies on slot 0 being active.
        Rlgl.ActiveTextureSlot(first);

        static float On(string keyword) => Shader.GlobalKeywords.Contains(keyword) ? 1 : 0;
    }

    private static unsafe uint Load(string corner, string pixel)
    {
        // The driver reads C strings, so a zero byte must end them.
        fixed (byte* a = Encoding.UTF8.GetBytes(corner + '\0'))
        fixed (byte* b = Encoding.UTF8.GetBytes(pixel + '\0'))
            return Rlgl.LoadShaderCode((sbyte*)a, (sbyte*)b);
    }

    private unsafe int Find(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0')) return Rlgl.GetLocationUniform(id, (sbyte*)text);
    }
}
