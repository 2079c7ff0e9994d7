using Engine;
using Modules.General;
using Modules.General.Abstraction;

namespace Framework.Tests.General;

public sealed class ServicesTests : WorldTest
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
        Services.CreateServiceSingleton<IPrivacyManager, Quiet>();
        RunWithoutAllocating(static () => Services.GetService<IPrivacyManager>());
    }

    sealed class Quiet : IPrivacyManager
    {
        public bool IsPrivacyButtonAvailable => false;
        public bool WasPersonalDataDeleted { get; set; }
        public void GetTermsAndPolicyURI(Action<bool, string?> callback) => callback(false, null);
    }
}
