/*
 * Declares the entry point that takes a JSON_UnitJobOverwriteParam and returns a bool.
 */
namespace VIDA;

public partial class UnitJobOverwriteParam
{
    public bool Deserialize(JSON_UnitJobOverwriteParam json) => throw new NotImplementedException();
}
