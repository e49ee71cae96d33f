using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Reports challenge missions, which the server keeps apart, or claims their rewards.</summary>
public class ReqUpdateBingo : ProgressRequest
{
    /// <summary>Only to write the text that another request takes along.</summary>
    public ReqUpdateBingo()
    {
    }

    public ReqUpdateBingo(
        List<TrophyState> bingoprogs, Network.ResponseCallback response, bool finish, ESerializeCompressMethod method = ESerializeCompressMethod.JSON)
    {
        BeginBingoReqString();
        AddBingoReqString(bingoprogs, finish);
        EndBingoReqString();
        name = "bingo/exec";
        body = GetRequestString(Text);
        callback = response;
        serializeCompressMethod = method;
    }

    public void BeginBingoReqString() => Begin("bingoprogs");

    public void AddBingoReqString(List<TrophyState> bingoprogs, bool finish) => Add(bingoprogs, finish, withParent: true);

    public void EndBingoReqString() => End();

    public string GetBingoReqString() => Text;
}

public class ReqBingoReward : ReqUpdateBingo
{
    public ReqBingoReward(List<TrophyState> bingoprogs, Network.ResponseCallback response, bool finish, ESerializeCompressMethod method)
        : base(bingoprogs, response, finish, method) => name = "bingo/reward";
}
