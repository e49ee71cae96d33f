namespace VIDA;

/// <summary>A text key, perhaps followed by a tab and a voice.</summary>
public sealed class StringIsTextID(bool containsVoiceID) : FieldMark
{
    public bool ContainsVoiceID = containsVoiceID;
}

public sealed class StringIsTextIDPopup(bool containsVoiceID) : FieldMark
{
    public bool ContainsVoiceID = containsVoiceID;
}

/// <summary>A number that stands for a member of an enumeration.</summary>
public sealed class CustomEnum(Type enumType, int defaultValue) : FieldMark
{
    public Type EnumType = enumType;
    public int DefaultValue = defaultValue;
}

/// <summary>A curve drawn within a rectangle.</summary>
public sealed class CurveAttribute(float posX, float posY, float rangeX, float rangeY, bool b) : FieldMark
{
    public float PosX = posX;
    public float PosY = posY;
    public float RangeX = rangeX;
    public float RangeY = rangeY;
    public bool b = b;
    public int x;
}

/// <summary>Another label than the field's name.</summary>
public sealed class LabelPropertyName(string name = "") : FieldMark
{
    public string Name = name;
}

/// <summary>A field with an explanation.</summary>
public sealed class Description(string text) : FieldMark
{
    public override string ToString() => text;
}

/// <summary>A coloured line above the field.</summary>
public sealed class HeaderBar(string text) : FieldMark
{
    public string Text = text;
    public Color BGColor = new(0, 0.2f, 0.5f);
    public Color FGColor = Color.White;
}

/// <summary>A caption and the kind of widget behind it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class CustomFieldAttribute(string text, CustomFieldAttribute.Type type) : Attribute
{
    public override string ToString() => $"{text} ({type})";

    public enum Type
    {
        MonoBehaviour = 0,
        GameObject = 1,
        UIText = 2,
        UIRawImage = 3,
        UIImage = 4,
        UISprite = 5,
        UIButton = 6,
        UISlider = 7,
        UISpriteSheet = 8,
        EnumString = 9,
    }

    public sealed class Element(object type, string desc)
    {
        public object type = type;
        public string desc = desc;
    }
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class CustomGroupAttribute(string name) : Attribute
{
    public override string ToString() => name;
}

[AttributeUsage(AttributeTargets.Field)]
public sealed class CustomEnumDesc(string text) : Attribute
{
    public override string ToString() => text;
}
