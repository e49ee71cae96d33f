/*
 * Verifies the access token when the game comes back from a pause. OnAppPause starts Check as a
 * task, which sends a verify request and repeats it until a result settles the matter. The flag
 * isRunning keeps a second resume from starting another loop meanwhile.
 */
using System.Collections;
using Engine;
using Vrn.Auth.Orvauth.Orvauth.API.Request;
using Vrn.Network;

namespace Vrn.Auth.Orvauth.Orvauth;

public partial class Session
{
    /// <summary>Asks, when the game is taken up again, whether the token still holds.</summary>
    public sealed class AccessTokenChecker : Component
    {
        private const float FAILED_POLLING_INTERVAL = 30;
        private const WebTaskAttribute TASK_ATTRIBUTES = WebTaskAttribute.Reliable | WebTaskAttribute.Silent | WebTaskAttribute.Parallel;
        private const WebTaskResult ACCEPT_RESULTS = WebTaskResult.kAll & ~(WebTaskResult.ExpiredSessionError | WebTaskResult.InvalidDeviceError);
        /// <summary>
        /// Results that end the polling. The two that ACCEPT_RESULTS leaves out count here as well,
        /// so Check stops on them too.
        /// </summary>
        private const WebTaskResult Definite = WebTaskResult.Success | WebTaskResult.InternalExpiredTokenError |
            WebTaskResult.ExpiredSessionError | WebTaskResult.InvalidDeviceError;

        private bool isRunning;

        protected override void OnAppPause(bool paused)
        {
            if (!paused && !isRunning && WebQueue.defaultQueue is { isPause: false }) StartTask(Check());
        }

        private IEnumerator Check()
        {
            isRunning = true;
            while (true)
            {
                if (WebQueue.defaultQueue is { isPause: false })
                {
                    var task = new AccessTokenVerify().ToWebTask(TASK_ATTRIBUTES).SetAcceptResults(ACCEPT_RESULTS);
                    while (!task.isDone) yield return null;
                    if ((task.Result & Definite) != 0) break;
                }
                // Reached after an indefinite result, and also while the queue is missing or
                // paused, so neither case asks again on the next frame.
                yield return WaitFor.Seconds(FAILED_POLLING_INTERVAL);
            }
            isRunning = false;
        }
    }
}
