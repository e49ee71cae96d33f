/*
 * Copies one SerializeValue into another and compares two of them, going through the v_ views so
 * that the two may be of different kinds. Write follows either the source's own type or a
 * PropertyType named by the caller; the target keeps its type and converts what it takes. Equal,
 * Greater and EqualGreater read both sides through the same view, and the two Less methods swap
 * the sides and reuse the Greater ones. A kind without a case copies nothing and compares as
 * false.
 */
namespace VIDA;

/// <summary>Copies and comparisons of one value with another, as the kind that the caller names.</summary>
public sealed partial class SerializeValue
{
    /// <summary>
    /// Measured against DistanceSquared, so vectors count as equal when they are closer than about
    /// 0.00001 apart.
    /// </summary>
    private const float SameVector = 1e-10f; // squared distance

    /// <summary>Takes over another's value, as the kind that the other is.</summary>
    public void Write(SerializeValue src)
    {
        // The target's setter converts: an Int source holding 5 leaves "5" in a String target but
        // false in a Bool target, whose setter takes 1 alone as true.
        switch (src.m_Type)
        {
            case Type.NONE: break;
            // Copies the global's name, not what it holds, so a Global target then reads and
            // writes the same global as the source.
            case Type.Global: m_Serialize = src.GetGlobal(); break;
            case Type.Bool: v_bool = src.v_bool; break;
            case Type.Int: v_int = src.v_int; break;
            case Type.Float: v_float = src.v_float; break;
            case Type.String: v_string = src.v_string; break;
            case Type.Vector2: v_Vector2 = src.v_Vector2; break;
            case Type.Vector3: v_Vector3 = src.v_Vector3; break;
            case Type.Vector4: v_Vector4 = src.v_Vector4; break;
            case Type.GameObject: v_GameObject = src.v_GameObject; break;
            case Type.UILabel: v_UILabel = src.v_UILabel; break;
            case Type.UIButton: v_UIButton = src.v_UIButton; break;
            case Type.UIToggle: v_UIToggle = src.v_UIToggle; break;
            case Type.UIImage: v_UIImage = src.v_UIImage; break;
            case Type.ScriptableObject: v_ScriptableObject = src.v_ScriptableObject; break;
            case Type.Object: v_Object = src.v_Object; break;
        }
    }

    public void Write(PropertyType propType, SerializeValue src)
    {
        switch (propType)
        {
            case PropertyType.Bool: v_bool = src.v_bool; break;
            case PropertyType.Int: v_int = src.v_int; break;
            case PropertyType.Float: v_float = src.v_float; break;
            case PropertyType.String: v_string = src.v_string; break;
            case PropertyType.Vector2: v_Vector2 = src.v_Vector2; break;
            case PropertyType.Vector3: v_Vector3 = src.v_Vector3; break;
            case PropertyType.Vector4: v_Vector4 = src.v_Vector4; break;
            case PropertyType.GameObject: v_GameObject = src.v_GameObject; break;
            case PropertyType.UILabel: v_UILabel = src.v_UILabel; break;
            case PropertyType.UIButton: v_UIButton = src.v_UIButton; break;
            case PropertyType.UIToggle: v_UIToggle = src.v_UIToggle; break;
            case PropertyType.UIImage: v_UIImage = src.v_UIImage; break;
            case PropertyType.UISelectable: v_UISelectable = src.v_UISelectable; break;
            case PropertyType.ScriptableObject: v_ScriptableObject = src.v_ScriptableObject; break;
            // Unlike the copy by the source's type, this passes on what the source's global holds
            // now; the target keeps its name, and its global accepts a value of exactly its own
            // type.
            case PropertyType.Global: v_Global = src.v_Global; break;
            case PropertyType.Active: v_Active = src.v_Active; break;
            case PropertyType.Enable: v_Enable = src.v_Enable; break;
            case PropertyType.UIText: v_UIText = src.v_UIText; break;
            case PropertyType.UIInteractabel: v_UIInteractable = src.v_UIInteractable; break;
            case PropertyType.UIOn: v_UIOn = src.v_UIOn; break;
            case PropertyType.Object: v_Object = src.v_Object; break;
        }
    }

    /// <summary>
    /// Both sides are converted first, so an Int 1 equals the String "1" when compared as Int. A
    /// side that doesn't fit the kind reads as its default and can match a real 0 or false. Global
    /// and Object compare references.
    /// </summary>
    public bool Equal(PropertyType propType, SerializeValue src) => propType switch
    {
        PropertyType.Bool => v_bool == src.v_bool,
        PropertyType.Active => v_Active == src.v_Active,
        PropertyType.Enable => v_Enable == src.v_Enable,
        PropertyType.UIInteractabel => v_UIInteractable == src.v_UIInteractable,
        PropertyType.UIOn => v_UIOn == src.v_UIOn,
        PropertyType.Int => v_int == src.v_int,
        PropertyType.Float => v_float == src.v_float,
        PropertyType.String => v_string == src.v_string,
        PropertyType.UIText => v_UIText == src.v_UIText,
        PropertyType.Vector2 => Vector2.DistanceSquared(v_Vector2, src.v_Vector2) < SameVector,
        PropertyType.Vector3 => Vector3.DistanceSquared(v_Vector3, src.v_Vector3) < SameVector,
        PropertyType.Vector4 => Vector4.DistanceSquared(v_Vector4, src.v_Vector4) < SameVector,
        PropertyType.GameObject => v_GameObject == src.v_GameObject,
        PropertyType.UILabel => v_UILabel == src.v_UILabel,
        PropertyType.UIButton => v_UIButton == src.v_UIButton,
        PropertyType.UIToggle => v_UIToggle == src.v_UIToggle,
        PropertyType.UIImage => v_UIImage == src.v_UIImage,
        PropertyType.UISelectable => v_UISelectable == src.v_UISelectable,
        PropertyType.ScriptableObject => v_ScriptableObject == src.v_ScriptableObject,
        PropertyType.Global => ReferenceEquals(v_Global, src.v_Global),
        PropertyType.Object => ReferenceEquals(v_Object, src.v_Object),
        _ => false,
    };

    /// <summary>
    /// The kind decides the precision: 2.9 is not greater than 2 as Int, because the view cuts it
    /// to 2, but it is as Float.
    /// </summary>
    public bool Greater(PropertyType propType, SerializeValue src) => propType switch
    {
        PropertyType.Int => v_int > src.v_int,
        PropertyType.Float => v_float > src.v_float,
        _ => false,
    };

    public bool EqualGreater(PropertyType propType, SerializeValue src) => propType switch
    {
        PropertyType.Int => v_int >= src.v_int,
        PropertyType.Float => v_float >= src.v_float,
        _ => false,
    };

    /// <summary>
    /// Asks whether the other is greater: 3 less than 5 becomes 5 greater than 3. Unordered kinds
    /// stay false this way, which negating EqualGreater would turn into true.
    /// </summary>
    public bool Less(PropertyType propType, SerializeValue src) => src.Greater(propType, this);

    public bool EqualLess(PropertyType propType, SerializeValue src) => src.EqualGreater(propType, this);

    public string GetPropertyName(PropertyType propType) => Enum.IsDefined(propType) ? v_string : "";

    /// <summary>
    /// Numbered apart from Type: Bool is 0 here and 1 there, so the two must not be cast into each
    /// other. Active, Enable, UIText, UIInteractabel and UIOn name a property of the held object,
    /// not a kind of value.
    /// </summary>
    public enum PropertyType
    {
        Bool = 0,
        Int = 1,
        Float = 2,
        String = 3,
        Vector2 = 4,
        Vector3 = 5,
        Vector4 = 6,
        GameObject = 7,
        UILabel = 8,
        UIButton = 9,
        UIToggle = 10,
        ScriptableObject = 11,
        Global = 12,
        Active = 13,
        Enable = 14,
        UISelectable = 15,
        UIText = 16,
        UIInteractabel = 17,
        UIOn = 18,
        UIImage = 19,
        Object = 20,
    }
}
