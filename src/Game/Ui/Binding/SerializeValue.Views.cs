/*
 * Converts the stored value to whichever kind the caller asks for, and back again. A getter picks
 * its conversion by m_Type, and a setter turns the incoming value into the stored type, which
 * stays as it is. Plain kinds go through the Get and Set methods of the class, object kinds share
 * m_Obj and look up the wanted part on it, and a Global value is resolved by name on GlobalVars
 * through reflection at each access. The Active, Enable, UIText, UIInteractable and UIOn views act
 * on the held part itself where there is one.
 */
using System.Reflection;

namespace VIDA;

/// <summary>The value as each kind that code may ask for. Kinds that don't fit read as nothing and are not written.</summary>
public sealed partial class SerializeValue
{
    /// <summary>
    /// Numbers are true at exactly 1, so 2 reads false. A String value goes by the word True in any
    /// letter case, while a global string is true just for "1".
    /// </summary>
    public bool v_bool
    {
        get => m_Type switch
        {
            Type.Bool => GetBool(),
            Type.Int => GetInt() == 1,
            Type.Float => GetFloat() == 1,
            Type.String => ToBool(GetString()),
            Type.Global => v_Global switch { bool b => b, int i => i == 1, float f => f == 1, string s => s == "1", _ => false },
            _ => false,
        };
        set
        {
            switch (m_Type)
            {
                case Type.Bool: SetBool(value); break;
                case Type.Int: SetInt(value ? 1 : 0); break;
                case Type.Float: SetFloat(value ? 1 : 0); break;
                case Type.String: SetString(value ? bool.TrueString : bool.FalseString); break;
                // Lands just in a global of type bool; an int global ignores it rather than taking
                // 1.
                case Type.Global: v_Global = value; break;
            }
        }
    }

    /// <summary>
    /// Floats are cut towards zero, so 2.9 reads 2 and -2.9 reads -2. Text has to be a whole
    /// number: "12.5" doesn't parse and reads 0.
    /// </summary>
    public int v_int
    {
        get => m_Type switch
        {
            Type.Bool => GetBool() ? 1 : 0,
            Type.Int => GetInt(),
            Type.Float => (int)GetFloat(),
            Type.String => ToInt(GetString()),
            Type.UILabel => ToInt(v_UILabel?.Text),
            Type.Global => v_Global switch { bool b => b ? 1 : 0, int i => i, float f => (int)f, string s => ToInt(s), _ => 0 },
            _ => 0,
        };
        set
        {
            switch (m_Type)
            {
                case Type.Bool: SetBool(value == 1); break;
                case Type.Int: SetInt(value); break;
                case Type.Float: SetFloat(value); break;
                case Type.String: SetString(TextOf(value)); break;
                case Type.UILabel: SetLabel(TextOf(value)); break;
                case Type.Global: v_Global = value; break;
            }
        }
    }

    public float v_float
    {
        get => m_Type switch
        {
            Type.Bool => GetBool() ? 1 : 0,
            Type.Int => GetInt(),
            Type.Float => GetFloat(),
            Type.String => ToFloat(GetString()),
            Type.UILabel => ToFloat(v_UILabel?.Text),
            Type.Global => v_Global switch { bool b => b ? 1 : 0, int i => i, float f => f, string s => ToFloat(s), _ => 0 },
            _ => 0,
        };
        set
        {
            switch (m_Type)
            {
                case Type.Bool: SetBool(value == 1); break;
                case Type.Int: SetInt((int)value); break;
                case Type.Float: SetFloat(value); break;
                case Type.String: SetString(TextOf(value)); break;
                case Type.UILabel: SetLabel(TextOf(value)); break;
                case Type.Global: v_Global = value; break;
            }
        }
    }

    /// <summary>
    /// Booleans read differently by where they are held: a Bool value gives "True" or "False", a
    /// bool global gives "1" or "0".
    /// </summary>
    public string v_string
    {
        get => m_Type switch
        {
            Type.Bool => GetBool() ? bool.TrueString : bool.FalseString,
            Type.Int => TextOf(GetInt()),
            Type.Float => TextOf(GetFloat()),
            Type.String => GetString(),
            Type.UILabel => v_UILabel?.Text ?? "",
            Type.Global => v_Global switch { bool b => b ? "1" : "0", int i => TextOf(i), float f => TextOf(f), string s => s, _ => "" },
            _ => "",
        };
        set
        {
            switch (m_Type)
            {
                case Type.Bool: SetBool(ToBool(value)); break;
                // Unreadable text replaces the old number with 0 instead of leaving it.
                case Type.Int: SetInt(ToInt(value)); break;
                case Type.Float: SetFloat(ToFloat(value)); break;
                case Type.String: SetString(value); break;
                case Type.UILabel: SetLabel(value); break;
                case Type.Global: v_Global = value; break;
            }
        }
    }

    /// <summary>
    /// For a type that is neither Vector2 nor Global, v_Global reads null and ignores writes, so
    /// the fallback yields zero and stores nothing.
    /// </summary>
    public Vector2 v_Vector2
    {
        get => m_Type == Type.Vector2 ? GetVector2() : v_Global is Vector2 v ? v : default;
        set
        {
            if (m_Type == Type.Vector2) SetVector2(value);
            else v_Global = value;
        }
    }

    public Vector3 v_Vector3
    {
        get => m_Type == Type.Vector3 ? GetVector3() : v_Global is Vector3 v ? v : default;
        set
        {
            if (m_Type == Type.Vector3) SetVector3(value);
            else v_Global = value;
        }
    }

    public Vector4 v_Vector4
    {
        get => m_Type == Type.Vector4 ? GetVector4() : v_Global is Vector4 v ? v : default;
        set
        {
            if (m_Type == Type.Vector4) SetVector4(value);
            else v_Global = value;
        }
    }

    public GameObject? v_GameObject
    {
        // A label, button, toggle or image value answers with the object it sits on; an object
        // that is gone reads as null.
        get => HoldsObject ? m_Obj.OrNull() : Global<GameObject>();
        set
        {
            if (HoldsObject) m_Obj = value;
            else v_Global = value;
        }
    }

    /// <summary>
    /// Looked up on the held object at each read, so a GameObject value can serve as a label too,
    /// while a UIButton value gives null.
    /// </summary>
    public Label? v_UILabel
    {
        get => Part<Label>(Type.UILabel);
        set => SetPart(Type.UILabel, value);
    }

    public Image? v_UIImage
    {
        get => Part<Image>(Type.UIImage);
        set => SetPart(Type.UIImage, value);
    }

    public Button? v_UIButton
    {
        get => Part<Button>(Type.UIButton);
        set => SetPart(Type.UIButton, value);
    }

    public Toggle? v_UIToggle
    {
        get => Part<Toggle>(Type.UIToggle);
        set => SetPart(Type.UIToggle, value);
    }

    public Selectable? v_UISelectable
    {
        get => HoldsObject && m_Type != Type.UILabel ? m_Obj.OrNull()?.Get<Selectable>() : Global<Selectable>();
        set
        {
            // Passing the value's own type makes SetPart accept the control for any object kind; a
            // Global value passes NONE, which doesn't match, and the control goes to the global.
            if (m_Type != Type.UILabel) SetPart(HoldsObject ? m_Type : Type.NONE, value);
        }
    }

    public DataAsset? v_ScriptableObject
    {
        get => m_Type == Type.ScriptableObject ? m_ScriptableObj.OrNull() : Global<DataAsset>();
        set
        {
            if (m_Type == Type.ScriptableObject) m_ScriptableObj = value;
            else v_Global = value;
        }
    }

    public object? v_Object
    {
        get => m_Type switch
        {
            Type.Bool => GetBool(),
            Type.Int => GetInt(),
            Type.Float => GetFloat(),
            Type.String => GetString(),
            Type.Object => m_Work,
            _ => null,
        };
        set
        {
            // Written in and out of play alike, as an Object value has no authored text to
            // protect.
            if (m_Type == Type.Object) m_Work = value;
        }
    }

    /// <summary>What the named global holds now. Written only by a value of exactly its type.</summary>
    public object? v_Global
    {
        get => m_Type == Type.Global ? Globals.Read(GetGlobal()) : null;
        set
        {
            if (m_Type == Type.Global) Globals.Write(GetGlobal(), value);
        }
    }

    /// <summary>
    /// A GameObject value gives the first part found, in the order label, image, button, toggle. On
    /// an object with an image and a button but no label, v_Enable therefore switches the image.
    /// </summary>
    public Component? v_MonoBehaviour => m_Type switch
    {
        Type.GameObject => (Component?)v_UILabel ?? (Component?)v_UIImage ?? (Component?)v_UIButton ?? v_UIToggle,
        Type.UILabel => v_UILabel,
        Type.UIImage => v_UIImage,
        Type.UIButton => v_UIButton,
        Type.UIToggle => v_UIToggle,
        _ => Global<Component>(),
    };

    public Component? v_Component => v_MonoBehaviour;

    /// <summary>
    /// Without an object the getter falls back to v_bool, so a Bool value can be compared with an
    /// object's state; the setter has no such fallback and changes nothing.
    /// </summary>
    public bool v_Active
    {
        get => v_GameObject?.Active ?? v_bool;
        set => v_GameObject?.SetActive(value);
    }

    public bool v_Enable
    {
        get => v_MonoBehaviour?.Enabled ?? v_bool;
        set
        {
            if (v_MonoBehaviour is { } part) part.Enabled = value;
        }
    }

    public string v_UIText
    {
        get => v_UILabel?.Text ?? v_string;
        set => SetLabel(value);
    }

    public bool v_UIInteractable
    {
        get => v_UISelectable?.Interactable ?? v_bool;
        set
        {
            if (v_UISelectable is { } control) control.Interactable = value;
        }
    }

    public bool v_UIOn
    {
        get => v_UIToggle?.IsOn ?? v_bool;
        set
        {
            if (v_UIToggle is { } toggle) toggle.IsOn = value;
        }
    }

    /// <summary>
    /// A number is cast without a check that the enum declares it, so 99 can come back as an
    /// undeclared T. Text must match a name in its exact letter case or be a number; otherwise the
    /// result is null.
    /// </summary>
    public T? GetEnum<T>() where T : struct, Enum => m_Type switch
    {
        Type.Int => (T)Enum.ToObject(typeof(T), GetInt()),
        Type.String when Enum.TryParse(GetString(), out T value) => value,
        _ => null,
    };

    private bool HoldsObject => m_Type is Type.GameObject or Type.UILabel or Type.UIButton or Type.UIToggle or Type.UIImage;

    private T? Part<T>(Type kind) where T : Component =>
        m_Type == Type.GameObject || m_Type == kind ? m_Obj.OrNull()?.Get<T>() : Global<T>();

    /// <summary>
    /// m_Obj is a GameObject, so the part is converted to its object on assignment and looked up
    /// again on reading.
    /// </summary>
    private void SetPart(Type kind, Component? part)
    {
        if (m_Type == Type.GameObject || m_Type == kind) m_Obj = part;
        else v_Global = part;
    }

    private T? Global<T>() where T : class => (v_Global as T).OrNull();

    private void SetLabel(string text)
    {
        if (v_UILabel is { } label) label.Text = text;
    }

    /// <summary>The shared values of the game by name.</summary>
    private static class Globals
    {
        private const BindingFlags Open = BindingFlags.Public | BindingFlags.Static;
        private static readonly System.Type Holder = typeof(GlobalVars);

        /// <summary>
        /// A name that is neither field nor property yields null, which the views turn into their
        /// defaults. The lookup is case-sensitive.
        /// </summary>
        public static object? Read(string name) => Holder.GetField(name, Open)?.GetValue(null) ?? Holder.GetProperty(name, Open)?.GetValue(null);

        public static void Write(string name, object? value)
        {
            if (Holder.GetField(name, Open) is { IsInitOnly: false, IsLiteral: false } field)
            {
                // Types must match exactly, with no widening: an int 1 doesn't reach a float
                // field. A null has no type, so it cannot clear a global.
                if (value?.GetType() == field.FieldType) field.SetValue(null, value);
            }
            else if (Holder.GetProperty(name, Open) is { CanWrite: true } property && value?.GetType() == property.PropertyType)
            {
                property.SetValue(null, value);
            }
        }
    }
}
