/*
 * Gives access by key in the kinds that callers want, on top of the one-argument GetField, whose
 * null result means that the key is missing. Reads go through the matching view of the value
 * found, so text can be read as a number. SetField writes through the same view and keeps the
 * value's type, adding a new value when the key is missing. AddField leaves an existing value as
 * it is and returns it.
 */
namespace VIDA;

/// <summary>The values by kind: read with a default for missing keys, written in place or added.</summary>
public sealed partial class SerializeValueList
{
    public bool GetBool(string? key, bool defaultValue = false) => GetField(key)?.v_bool ?? defaultValue;
    /// <summary>
    /// The default stands in for a missing key alone. A value that is there but doesn't convert
    /// gives the view's own zero: a default of 7 on the text "abc" still returns 0.
    /// </summary>
    public int GetInt(string? key, int defaultValue = 0) => GetField(key)?.v_int ?? defaultValue;
    public float GetFloat(string? key, float defaultValue = 0) => GetField(key)?.v_float ?? defaultValue;
    public string GetString(string? key, string defaultValue = "") => GetField(key)?.v_string ?? defaultValue;
    public Vector2 GetVector2(string? key, Vector2 defaultValue = default) => GetField(key)?.v_Vector2 ?? defaultValue;
    public Vector3 GetVector3(string? key, Vector3 defaultValue = default) => GetField(key)?.v_Vector3 ?? defaultValue;
    public Vector4 GetVector4(string? key, Vector4 defaultValue = default) => GetField(key)?.v_Vector4 ?? defaultValue;
    /// <summary>
    /// Tests for presence instead of using ??, so a value that is there but holds no object returns
    /// null and not the default.
    /// </summary>
    public GameObject? GetGameObject(string? key, GameObject? defaultValue = null) => GetField(key) is { } found ? found.v_GameObject : defaultValue;
    public Label? GetUILabel(string? key, Label? defaultValue = null) => GetField(key) is { } found ? found.v_UILabel : defaultValue;
    public Image? GetUIImage(string? key, Image? defaultValue = null) => GetField(key) is { } found ? found.v_UIImage : defaultValue;
    public Button? GetUIButton(string? key, Button? defaultValue = null) => GetField(key) is { } found ? found.v_UIButton : defaultValue;
    public Toggle? GetUIToggle(string? key, Toggle? defaultValue = null) => GetField(key) is { } found ? found.v_UIToggle : defaultValue;
    public DataAsset? GetScriptableObject(string? key, DataAsset? defaultValue = null) => GetField(key) is { } found ? found.v_ScriptableObject : defaultValue;
    public object? GetGlobal(string? key, object? defaultValue = null) => GetField(key) is { } found ? found.v_Global : defaultValue;
    public object? GetObject(string? key, object? defaultValue = null) => GetField(key) is { } found ? found.v_Object : defaultValue;
    /// <summary>
    /// Reads the toggle's state, or the value as a bool when there is no toggle.
    /// </summary>
    public bool GetUIOn(string? key, bool defaultValue = false) => GetField(key)?.v_UIOn ?? defaultValue;

    /// <summary>
    /// The type of the out variable picks the overload, so a caller has to write it out; out var
    /// would be ambiguous among them.
    /// </summary>
    public void GetField(string? key, out bool value, bool defaultValue = false) => value = GetBool(key, defaultValue);
    public void GetField(string? key, out int value, int defaultValue = 0) => value = GetInt(key, defaultValue);
    public void GetField(string? key, out float value, float defaultValue = 0) => value = GetFloat(key, defaultValue);
    public void GetField(string? key, out string value, string defaultValue = "") => value = GetString(key, defaultValue);
    public void GetField(string? key, out Vector2 value, Vector2 defaultValue = default) => value = GetVector2(key, defaultValue);
    public void GetField(string? key, out Vector3 value, Vector3 defaultValue = default) => value = GetVector3(key, defaultValue);
    public void GetField(string? key, out Vector4 value, Vector4 defaultValue = default) => value = GetVector4(key, defaultValue);
    public void GetField(string? key, out GameObject? value, GameObject? defaultValue = null) => value = GetGameObject(key, defaultValue);
    public void GetField(string? key, out Label? value, Label? defaultValue = null) => value = GetUILabel(key, defaultValue);
    public void GetField(string? key, out Image? value, Image? defaultValue = null) => value = GetUIImage(key, defaultValue);
    public void GetField(string? key, out Button? value, Button? defaultValue = null) => value = GetUIButton(key, defaultValue);
    public void GetField(string? key, out Toggle? value, Toggle? defaultValue = null) => value = GetUIToggle(key, defaultValue);
    public void GetField(string? key, out DataAsset? value, DataAsset? defaultValue = null) => value = GetScriptableObject(key, defaultValue);

    /// <summary>
    /// An existing value keeps its type: true goes into an Int as 1 and into a String as "True". A
    /// missing key gets a new Bool value.
    /// </summary>
    public void SetField(string? key, bool value)
    {
        if (GetField(key) is { } found) found.v_bool = value;
        else AddField(key, value);
    }

    public void SetField(string? key, int value)
    {
        if (GetField(key) is { } found) found.v_int = value;
        else AddField(key, value);
    }

    /// <summary>
    /// An existing Int cuts the fraction off: 3.7 is stored as 3.
    /// </summary>
    public void SetField(string? key, float value)
    {
        if (GetField(key) is { } found) found.v_float = value;
        else AddField(key, value);
    }

    /// <summary>
    /// An existing Int parses the text, so "12" stores 12 and "abc" stores 0; a label shows it as
    /// it is.
    /// </summary>
    public void SetField(string? key, string value)
    {
        if (GetField(key) is { } found) found.v_string = value;
        else AddField(key, value);
    }

    /// <summary>
    /// An existing key of another type ignores the vector, and no new value is added beside it; the
    /// exception is a Global value whose global is itself a Vector2.
    /// </summary>
    public void SetField(string? key, Vector2 value)
    {
        if (GetField(key) is { } found) found.v_Vector2 = value;
        else AddField(key, value);
    }

    public void SetField(string? key, Vector3 value)
    {
        if (GetField(key) is { } found) found.v_Vector3 = value;
        else AddField(key, value);
    }

    public void SetField(string? key, Vector4 value)
    {
        if (GetField(key) is { } found) found.v_Vector4 = value;
        else AddField(key, value);
    }

    /// <summary>
    /// An existing label, button, toggle or image value takes the object too and keeps its type, so
    /// its part is then looked up on the new object.
    /// </summary>
    public void SetField(string? key, GameObject? value)
    {
        if (GetField(key) is { } found) found.v_GameObject = value;
        else AddField(key, value);
    }

    /// <summary>
    /// Lands in a GameObject or UILabel value, or in a global of exactly the label's type; any
    /// other existing type leaves it out.
    /// </summary>
    public void SetField(string? key, Label? value)
    {
        if (GetField(key) is { } found) found.v_UILabel = value;
        else AddField(key, value);
    }

    public void SetField(string? key, Button? value)
    {
        if (GetField(key) is { } found) found.v_UIButton = value;
        else AddField(key, value);
    }

    public void SetField(string? key, Toggle? value)
    {
        if (GetField(key) is { } found) found.v_UIToggle = value;
        else AddField(key, value);
    }

    /// <summary>
    /// Unlike SetField, the AddField methods don't overwrite: with 3 under the key, adding 5
    /// returns the value that still holds 3.
    /// </summary>
    public SerializeValue? AddField(string? key, bool obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, int obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, float obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, string obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, Vector2 obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, Vector3 obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, Vector4 obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    /// <summary>
    /// A value added by its GameObject can later give any of the parts on it, whereas one added as
    /// a Label is of type UILabel and gives no button or toggle.
    /// </summary>
    public SerializeValue? AddField(string? key, GameObject? obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, Label? obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, Button? obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
    public SerializeValue? AddField(string? key, Toggle? obj) => GetField(key) ?? Added(new SerializeValue(key, obj));
}
