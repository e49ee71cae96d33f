/*
 * Both Deserialize overloads, with a language or without, throw NotImplementedException and read
 * nothing.
 */
namespace VIDA;

public partial class ConceptCardParam
{
    public void Deserialize(string language, JSON_ConceptCardParam json, MasterParam master) => throw new NotImplementedException();

    public bool Deserialize(JSON_ConceptCardParam json, MasterParam master) => throw new NotImplementedException();
}
