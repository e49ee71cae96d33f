namespace VIDA;

public partial class QuestClearUnlockUnitDataParam
{
    public void Deserialize(JSON_QuestClearUnlockUnitDataParam json) => throw new NotImplementedException();
}
