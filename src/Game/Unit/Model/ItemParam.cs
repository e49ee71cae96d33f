/*
 * Declares two entry points for JSON_ItemParam, one of them taking a language.
 */
namespace VIDA;

public partial class ItemParam
{
    public void Deserialize(string language, JSON_ItemParam json) => throw new NotImplementedException();

    public bool Deserialize(JSON_ItemParam json) => throw new NotImplementedException();
}
