namespace VIDA;

/// <summary>Asks for a step of growth of the selected unit, and takes over what it has become.</summary>
public abstract class GrowthNode : RequestNode<Json_PlayerDataAll>
{
    protected static UnitData? Unit => Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID);
    protected static JobData? Job => Unit?.GetJobData(GlobalVars.SelectedUnitJobIndex);

    protected override void Take(Json_PlayerDataAll body) => GrowthAnswer.Apply(body);
}
