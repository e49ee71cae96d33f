/*
 * Feeds RecommendedArtifactParam.Deserialize, which drops those artifact names that are empty.
 */
namespace VIDA;

[Wire]
public partial class JSON_RecommendedArtifactParam
{
    public string unit_iname;
    public string job_iname;
    public string arti1_iname;
    public string arti2_iname;
    public string arti3_iname;
}
