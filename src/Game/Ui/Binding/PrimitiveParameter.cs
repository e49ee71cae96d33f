/*
 * Looks up the value of the chosen type that is bound to the widget's own object and writes it
 * into the label as text, anew on each UpdateValue call.
 */
namespace VIDA;

/// <summary>Shows one number or text that is bound to its object.</summary>
public class PrimitiveParameter : Component, IGameParameter
{
    public PrimitiveType Type;
    public Label? TargetText;

    public void UpdateValue()
    {
        // The literal's type picks the lookup: 0L asks for a long, 0f for a float, and any Type
        // not listed is looked up as text.
        object? value = Type switch
        {
            PrimitiveType.Int => DataSource.FindDataOfClass(GameObject, 0),
            PrimitiveType.Long => DataSource.FindDataOfClass(GameObject, 0L),
            PrimitiveType.Float => DataSource.FindDataOfClass(GameObject, 0f),
            PrimitiveType.Double => DataSource.FindDataOfClass(GameObject, 0d),
            _ => DataSource.FindDataOfClass<string>(GameObject, null),
        };
        GameUtility.SetText(TargetText, Convert.ToString(value, GameUtility.CultureSetting) ?? "");
    }

    public enum PrimitiveType
    {
        Int = 0,
        Long = 1,
        Float = 2,
        Double = 3,
        String = 4,
    }
}
