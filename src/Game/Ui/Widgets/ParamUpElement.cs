namespace VIDA;

/// <summary>A row that names a value and says how much it rose.</summary>
public class ParamUpElement : Component
{
    public Label? param, value;
}
