namespace Engine;

/// <summary>What a field is for; decides which characters it takes.</summary>
public enum FieldContent
{
    Standard = 0,
    Autocorrected = 1,
    Whole = 2,
    Decimal = 3,
    Alphanumeric = 4,
    Name = 5,
    Email = 6,
    Password = 7,
    Pin = 8,
    Custom = 9,
}

/// <summary>Rule for single characters.</summary>
public enum FieldValidation
{
    None = 0,
    Whole = 1,
    Decimal = 2,
    Alphanumeric = 3,
    Name = 4,
    Email = 5,
}

/// <summary>A line or a block of text that the player types.</summary>
public class InputField : Selectable, IPointerClick, IBeginDrag, IDrag, IUpdateSelected, ISubmit
{
    /// <summary>Called with the text after every change.</summary>
    public BoundEvent<string> Changed = new();

    /// <summary>Called with the text when the player has finished.</summary>
    public BoundEvent<string> EditEnded = new();

    public Label? Label;

    /// <summary>Shows while the field is empty.</summary>
    public Graphic? Placeholder;

    /// <summary>In UTF-16 units; 0 for no limit.</summary>
    public int CharacterLimit;
    public FieldContent ContentType;
    public FieldValidation Validation;
    public bool MultiLine, ReadOnly;

    /// <summary>
    /// Asked with the text, a place in it and a typed character; answers the character to insert, or '\0' for none. The last
    /// listener decides.
    /// </summary>
    [NonSerialized] public Func<string, int, char, char>? Validate;

    [Stored] private string text = "";

    public virtual string Text
    {
        get => text;
        set => text = value ?? "";
    }

    /// <summary>Whether the player is typing here.</summary>
    public bool Focused { get; private set; }

    public int Caret { get; set; }

    /// <summary>The other end of the selection; equal to <see cref="Caret"/> when nothing is selected.</summary>
    public int SelectionEnd { get; set; }

    /// <summary>The place just after the last character that shows.</summary>
    public int DrawnEnd { get; private set; }

    /// <summary>Stores a text without checking or telling anybody.</summary>
    public void SetRaw(string value) => text = value;

    /// <summary>Brings the shown text up to date at once.</summary>
    public void Redraw()
    {
    }

    public virtual void OnPointerClick(PointerInfo p)
    {
    }

    public virtual void OnBeginDrag(PointerInfo p)
    {
    }

    public virtual void OnDrag(PointerInfo p)
    {
    }

    public virtual void OnUpdateSelected(UiEvent e)
    {
    }

    public virtual void OnSubmit(UiEvent e)
    {
    }
}
