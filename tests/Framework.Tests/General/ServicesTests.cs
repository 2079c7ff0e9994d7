using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Framework.Tests.General;

public class ServicesTests
{
    [Fact]
    public void AGetterAsksUntilItHasAnAnswerAndANewWorldStartsAnew()
    {
        using (new World())
        {
            Assert.Null(Services.PrivacyManager);
            var service = new Quiet();
            Services.CreateServiceSingleton<IPrivacyManager, Quiet>(service);
            Assert.Same(service, Services.PrivacyManager);
            Assert.Same(service, Services.GetService<IPrivacyManager>());
        }
        using (new World()) Assert.Null(Services.PrivacyManager);
    }

    [Fact]
    public void FindingAServiceAllocatesNothing()
    {
        using var world = new World();
        Services.CreateServiceSingleton<IPrivacyManager, Quiet>();
        Services.GetService<IPrivacyManager>();
        // The least of a few tries, since a recompiled method allocates once.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => AllocatedByThousandCalls()));

        static long AllocatedByThousandCalls()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 1000; i++) Services.GetService<IPrivacyManager>();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    sealed class Quiet : IPrivacyManager
    {
        public bool IsPrivacyButtonAvailable => false;
        public bool WasPersonalDataDeleted { get; set; }
        public void GetTermsAndPolicyURI(Action<bool, string?> callback) => callback(false, null);
    }
}
