namespace VIDA;

public partial class QuestCondParam
{
    public bool Deserialize(JSON_QuestCondParam json) => throw new NotImplementedException();
}
