/*
 * Declares a Deserialize for JSON_RuneMaterial that throws NotImplementedException when called.
 */
namespace VIDA;

public partial class RuneMaterial
{
    public bool Deserialize(JSON_RuneMaterial json, MasterParam? master_param) => throw new NotImplementedException();
}
