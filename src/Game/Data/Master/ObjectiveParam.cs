/*
 * Takes a quest's key and missions from its row, and throws InvalidJSONException if the row or its
 * mission array is null.
 */
namespace VIDA;

/// <summary>The missions inside a quest.</summary>
public partial class ObjectiveParam
{
    public string iname;
    public JSON_InnerObjective[] objective;

    public void Deserialize(JSON_ObjectiveParam? json)
    {
        if (json == null) throw new InvalidJSONException();
        iname = json.iname;
        // The array is taken over, not copied, so the row and this record share it.
        objective = json.objective ?? throw new InvalidJSONException();
    }
}
