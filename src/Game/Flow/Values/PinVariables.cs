namespace VIDA;

/// <summary>A pin of its own for one value.</summary>
[Serializable]
public class PinVariables
{
    public Pin pin = new();
    public string value = "";
}
