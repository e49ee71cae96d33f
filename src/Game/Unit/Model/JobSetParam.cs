/*
 * Declares the entry point that takes a JSON_JobSetParam and returns a bool.
 */
namespace VIDA;

public partial class JobSetParam
{
    public bool Deserialize(JSON_JobSetParam json) => throw new NotImplementedException();
}
