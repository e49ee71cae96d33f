/*
 * Declares the entry points for job records, with a language or with master data that may be null,
 * and a static one for the whole job list.
 */
namespace VIDA;

public partial class JobParam
{
    public void Deserialize(string language, JSON_JobParam json, MasterParam master_param) => throw new NotImplementedException();

    public bool Deserialize(JSON_JobParam json, MasterParam? master_param) => throw new NotImplementedException();

    public static void UpdateCache(List<JobParam> jobParams) => throw new NotImplementedException();
}

public partial class MasterParam;
