/*
 * Declares the entry point that takes a JSON_JobGroupParam and returns a bool.
 */
namespace VIDA;

public partial class JobGroupParam
{
    public bool Deserialize(JSON_JobGroupParam json) => throw new NotImplementedException();
}
