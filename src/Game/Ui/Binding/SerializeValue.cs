/*
 * Holds one keyed value together with the type that says how to read it. Plain values live in two
 * places: m_Serialize, the text written outside play, and m_Work, the run-time value written while
 * the game is playing. The plain setters go through Keep, which picks the place, and the getters
 * prefer m_Work in play and otherwise parse the text. Objects and data assets have fields of their
 * own, which play mode doesn't affect. Reset brings m_Work back to the text, and the views and
 * comparisons of the class are built on these methods.
 */
using System.Globalization;

namespace VIDA;

/// <summary>
/// A named value that authors set on a widget or node, and that code asks for as whatever kind it needs. What changes at run
/// time is kept beside the authored text, which can be restored.
/// </summary>
[Serializable]
public sealed partial class SerializeValue
{
    [Stored] private int m_Group;
    [Stored] private Type m_Type;
    [Stored] private string? m_Key;
    /// <summary>
    /// Shared by the GameObject, label, button, toggle and image types; m_Type tells which part is
    /// wanted from it.
    /// </summary>
    [Stored] private GameObject? m_Obj;
    [Stored] private DataAsset? m_ScriptableObj;
    /// <summary>
    /// Culture-free text for the plain types, such as 0.5 or (1.0, 2.0), and the global's name for
    /// Global.
    /// </summary>
    [Stored] private string? m_Serialize;
    /// <summary>
    /// Not stored. Its boxed type has to match what a getter asks for; otherwise the getter passes
    /// over it and parses the text.
    /// </summary>
    private object? m_Work;

    public SerializeValue()
    {
    }

    /// <summary>A copy, which belongs to no group.</summary>
    public SerializeValue(SerializeValue src)
    {
        // Held objects and an object in m_Work are shared with the source, not cloned; a later
        // setter on either value leaves the other alone.
        m_Type = src.m_Type;
        m_Key = src.m_Key;
        m_Obj = src.m_Obj;
        m_ScriptableObj = src.m_ScriptableObj;
        (m_Serialize, m_Work) = (src.m_Serialize, src.m_Work);
    }

    public SerializeValue(Type type, string? key, string? serialize) => (m_Type, m_Key, m_Serialize) = (type, key, serialize);

    public SerializeValue(Type type, string? key)
    {
        (m_Type, m_Key) = (type, key);
        switch (type)
        {
            case Type.Bool: SetBool(false); break;
            case Type.Int: SetInt(0); break;
            case Type.Float: SetFloat(0); break;
            case Type.String: SetString(""); break;
            case Type.Vector2: SetVector2(default); break;
            case Type.Vector3: SetVector3(default); break;
            case Type.Vector4: SetVector4(default); break;
        }
    }

    /// <summary>
    /// The setter after the chained call decides where the value goes: m_Work in play, the text
    /// otherwise.
    /// </summary>
    public SerializeValue(string? key, bool value) : this(Type.Bool, key, null) => SetBool(value);
    public SerializeValue(string? key, int value) : this(Type.Int, key, null) => SetInt(value);
    public SerializeValue(string? key, float value) : this(Type.Float, key, null) => SetFloat(value);
    public SerializeValue(string? key, string? value) : this(Type.String, key, null) => SetString(value);
    public SerializeValue(string? key, Vector2 value) : this(Type.Vector2, key, null) => SetVector2(value);
    public SerializeValue(string? key, Vector3 value) : this(Type.Vector3, key, null) => SetVector3(value);
    public SerializeValue(string? key, Vector4 value) : this(Type.Vector4, key, null) => SetVector4(value);
    public SerializeValue(string? key, GameObject? value) : this(Type.GameObject, key, null) => m_Obj = value;
    public SerializeValue(string? key, Label? value) : this(Type.UILabel, key, null) => m_Obj = value;
    public SerializeValue(string? key, Image? value) : this(Type.UIImage, key, null) => m_Obj = value;
    public SerializeValue(string? key, Button? value) : this(Type.UIButton, key, null) => m_Obj = value;
    public SerializeValue(string? key, Toggle? value) : this(Type.UIToggle, key, null) => m_Obj = value;
    public SerializeValue(string? key, DataAsset? value) : this(Type.ScriptableObject, key, null) => m_ScriptableObj = value;

    /// <summary>Lets go of an object that is gone. It would keep the whole screen in memory that it was on.</summary>
    internal void ForgetGone() => m_Obj = m_Obj.OrNull();

    /// <summary>Lets code reach several values at once; 0 for none.</summary>
    public int group
    {
        get => m_Group;
        init => m_Group = value;
    }

    public Type type => m_Type;

    public string? key
    {
        get => m_Key;
        set => m_Key = value;
    }

    public void SetBool(bool value) => Keep(value, value ? bool.TrueString : bool.FalseString);
    public void SetInt(int value) => Keep(value, TextOf(value));
    public void SetFloat(float value) => Keep(value, TextOf(value));
    public void SetString(string? value) => Keep(value, value);
    /// <summary>
    /// Outside play the text keeps one decimal, so 1.26 is kept as 1.3; in play the vector stays
    /// exact in m_Work.
    /// </summary>
    public void SetVector2(Vector2 v) => Keep(v, string.Create(CultureInfo.InvariantCulture, $"({v.X:F1}, {v.Y:F1})"));
    public void SetVector3(Vector3 v) => Keep(v, string.Create(CultureInfo.InvariantCulture, $"({v.X:F1}, {v.Y:F1}, {v.Z:F1})"));
    public void SetVector4(Vector4 v) => Keep(v, string.Create(CultureInfo.InvariantCulture, $"({v.X:F1}, {v.Y:F1}, {v.Z:F1}, {v.W:F1})"));

    public bool GetBool() => Work<bool>() ?? ToBool(m_Serialize);
    public int GetInt() => Work<int>() ?? ToInt(m_Serialize);
    public float GetFloat() => Work<float>() ?? ToFloat(m_Serialize);
    /// <summary>
    /// Work takes structs alone, so strings repeat its test here. After SetString(null) in play
    /// this returns the authored text.
    /// </summary>
    public string GetString() => (Application.IsPlaying ? m_Work as string : null) ?? m_Serialize ?? "";
    public Vector2 GetVector2() => Work<Vector2>() ?? (ToNumbers(m_Serialize, 2) is [var x, var y] ? new(x, y) : default);
    public Vector3 GetVector3() => Work<Vector3>() ?? (ToNumbers(m_Serialize, 3) is [var x, var y, var z] ? new(x, y, z) : default);

    public Vector4 GetVector4() =>
        Work<Vector4>() ?? (ToNumbers(m_Serialize, 4) is [var x, var y, var z, var w] ? new(x, y, z, w) : default);

    /// <summary>The name of the global that this value stands for.</summary>
    public string GetGlobal() => m_Serialize ?? "";

    /// <summary>
    /// Points the value at another global, in play too; to change what the global holds, write
    /// v_Global.
    /// </summary>
    public void SetGlobal(string? name) => m_Serialize = name;

    /// <summary>Goes back to the authored value.</summary>
    public void Reset()
    {
        // With "5" authored and 8 set in play, m_Work goes back to 5. A value created in play has
        // no text: its Bool, Int or Float stays as it is, a String then reads empty and a vector
        // zero. An Object has no text either and keeps what it holds.
        m_Work = m_Type switch
        {
            Type.Bool => bool.TryParse(m_Serialize, out bool flag) ? flag : m_Work,
            Type.Int => TryInt(m_Serialize, out int whole) ? whole : m_Work,
            Type.Float => TryFloat(m_Serialize, out float real) ? real : m_Work,
            Type.String => m_Serialize,
            Type.Vector2 => Authored().GetVector2(),
            Type.Vector3 => Authored().GetVector3(),
            Type.Vector4 => Authored().GetVector4(),
            Type.Object => m_Work,
            _ => null,
        };

        // The temporary value has no m_Work, so its getter must parse the text; calling the getter
        // on the value itself would return the run-time vector in play.
        SerializeValue Authored() => new(m_Type, null, m_Serialize);
    }

    public void Clear()
    {
        m_Type = Type.NONE;
        m_Key = null;
        m_Obj = null;
        m_ScriptableObj = null;
        m_Serialize = null;
        m_Work = null;
    }

    public override string ToString()
    {
        object? value = m_Type switch
        {
            Type.NONE => 0,
            Type.Vector2 => GetVector2(),
            Type.Vector3 => GetVector3(),
            Type.Vector4 => GetVector4(),
            Type.ScriptableObject => m_ScriptableObj.OrNull()?.Name ?? "null",
            Type.Global => GetGlobal(),
            Type.Object => m_Work ?? "null",
            Type.Bool or Type.Int or Type.Float or Type.String => v_string,
            _ => m_Obj.OrNull()?.Name ?? "null",
        };
        return $"key:{m_Key} type:{m_Type} value:{value}";
    }

    private void Keep(object? value, string? text)
    {
        // Play leaves the authored text alone so that Reset can return to it; outside play m_Work
        // is left as it was, and the plain getters ignore it.
        if (Application.IsPlaying) m_Work = value;
        else m_Serialize = text;
    }

    /// <summary>
    /// Unboxing needs the exact type: a boxed int gives null when a float is asked for, and the
    /// caller then falls back to the text.
    /// </summary>
    private T? Work<T>() where T : struct => Application.IsPlaying && m_Work is T value ? value : null;

    // Authors and players may use different cultures, so stored numbers know only one.
    private static string TextOf(int value) => value.ToString(CultureInfo.InvariantCulture);
    private static string TextOf(float value) => value.ToString(CultureInfo.InvariantCulture);

    private static bool TryInt(string? text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// Takes a fraction and an exponent but no thousands separator, so "1,5" fails instead of
    /// reading 15.
    /// </summary>
    private static bool TryFloat(string? text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    private static bool ToBool(string? text) => bool.TryParse(text, out bool value) && value;
    private static int ToInt(string? text) => TryInt(text, out int value) ? value : 0;
    private static float ToFloat(string? text) => TryFloat(text, out float value) ? value : 0;

    /// <summary>Reads "(1.0, 2.0)"; null unless it holds exactly so many numbers.</summary>
    private static float[]? ToNumbers(string? text, int count)
    {
        // The slice below drops the first and last characters, whatever they are, and would throw
        // on fewer than two.
        if (text is null || text.Length < 2) return null;
        // "(1.0, 2.0)" splits into "1.0" and " 2.0"; the float style accepts the leading space.
        var parts = text[1..^1].Split(',');
        if (parts.Length != count) return null;
        var numbers = new float[count];
        for (int i = 0; i < count; i++)
            if (!TryFloat(parts[i], out numbers[i])) return null;
        return numbers;
    }

    /// <summary>
    /// m_Type is a stored field, so renumbering a member could make saved values read as another
    /// kind; a new one needs an unused number.
    /// </summary>
    public enum Type
    {
        NONE = 0,
        Bool = 1,
        Int = 2,
        Float = 3,
        String = 4,
        Vector2 = 5,
        Vector3 = 6,
        Vector4 = 7,
        GameObject = 8,
        UILabel = 9,
        UIButton = 10,
        UIToggle = 11,
        ScriptableObject = 12,
        Global = 13,
        UIImage = 14,
        Object = 15,
    }
}
