/*
 * Wraps the badge list in one object, the root of the stored JSON.
 */
namespace VIDA;

[Serializable]
public partial class BondBadgeDataList
{
    public List<BondBadgeData>? list;
}
