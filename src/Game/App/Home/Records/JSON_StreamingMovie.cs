/*
 * Pairs the alias of a streaming movie with its path.
 */
namespace VIDA;

public partial class JSON_StreamingMovie
{
    public string alias;
    public string path;
}
