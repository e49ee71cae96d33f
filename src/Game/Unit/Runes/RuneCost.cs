/*
 * Declares a Deserialize for JSON_RuneCost that throws NotImplementedException when called.
 */
namespace VIDA;

public partial class RuneCost
{
    public bool Deserialize(JSON_RuneCost json) => throw new NotImplementedException();
}
