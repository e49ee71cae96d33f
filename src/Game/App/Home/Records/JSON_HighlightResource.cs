/*
 * Carries the type, path and message of one highlight resource.
 */
namespace VIDA;

public partial class JSON_HighlightResource
{
    public int type;
    public string path;
    public string message;
}
