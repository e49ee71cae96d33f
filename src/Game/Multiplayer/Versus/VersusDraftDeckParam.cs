namespace VIDA;

/// <summary>A set of prepared units from which both players pick.</summary>
public class VersusDraftDeckParam
{
    public int Id { get; private set; }
    public string Name { get; private set; }

    /// <summary>How many units may lie face down; 0 for any number.</summary>
    public int SecretMax { get; private set; }

    public bool Deserialize(string language, JSON_VersusDraftDeckParam json)
    {
        Deserialize(json);
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_VersusDraftDeckParam json)
    {
        (Id, Name, SecretMax) = (json.id, json.name, json.secret_max);
        return true;
    }

    public void localizeFields(string language) => Name = QuestRows.Text(language, typeof(VersusDraftDeckParam), Name);
}
