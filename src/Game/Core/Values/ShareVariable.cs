using Jx;

namespace VIDA;

/// <summary>What the master records of the whole program share.</summary>
public class ShareVariable : Singleton<ShareVariable>
{
    public ShareString str = new();
}
