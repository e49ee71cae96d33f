namespace VIDA;

/// <summary>How often a product was bought this month.</summary>
public partial class PaymentInfo
{
    private int _numMonghly;

    public string productId;
    public long at;

    public PaymentInfo(string productId, int num)
    {
        this.productId = productId;
        _numMonghly = num;
        at = Network.GetServerTime();
    }

    /// <summary>Nothing counts any more once a new month began.</summary>
    public int numMonthly => IsThisMonth() ? _numMonghly : 0;

    public void AddNum(int num)
    {
        _numMonghly = numMonthly + num;
        at = Network.GetServerTime();
    }

    public void Deserialize(Json_PaymentInfo json) => (productId, _numMonghly, at) = (json.pid, json.num_m, json.at);

    private bool IsThisMonth()
    {
        var last = TimeManager.FromUnixTime(at);
        var now = TimeManager.ServerTime;
        return (last.Year, last.Month) == (now.Year, now.Month);
    }
}
