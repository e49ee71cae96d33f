/*
 * Numbers the filters for units; Max is one past the last, so they run from 1 to 6.
 */
namespace VIDA;

public enum eFilterUnitTypes
{
    Notset = 0,
    RarityIni = 1,
    Birth = 2,
    Sex = 3,
    DefArtifact = 4,
    UnitGroup = 5,
    JobGroup = 6,
    Max = 7,
}
