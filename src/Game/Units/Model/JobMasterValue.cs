namespace VIDA;

/// <summary>One value that mastering a job changed.</summary>
public partial class JobMasterValue
{
    public string type; // the name of a kind of parameter
    public int old_value;
    public int new_value;
}
